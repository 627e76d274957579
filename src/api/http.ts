import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios'
import { getLogger } from '@/plugins/logger'
import { buildSettings } from '@/settings/build'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { describeRequest } from '@/utils/requests'

const timeoutMessage = (limit: number) => `timeout of ${limit}ms exceeded`

export const API_TIMEOUT = 20_000
export const API_LONG_OPERATION_TIMEOUT = 300_000
export const API_UPLOAD_TIMEOUT = 600_000
/** Of every request that runs out of time, whatever its own limit: callers know a time-out by this text. */
export const API_TIMEOUT_MESSAGE = timeoutMessage(API_TIMEOUT)
export const API_UPLOAD_TIMEOUT_MESSAGE = timeoutMessage(API_UPLOAD_TIMEOUT)

export interface RequestOptions {
  /** `URLSearchParams` where names repeat. `blogId: undefined` sends none, any other value that instead. */
  params?: Record<string, unknown> | URLSearchParams
  headers?: Record<string, string>
  timeout?: number
  data?: unknown
  withCredentials?: boolean
  /** Where the service always has something to tell, an empty answer is none. Elsewhere it means "nothing". */
  neverEmpty?: true
  onUploadProgress?: (progress: { loaded: number; total?: number }) => void
}

export interface HttpResponse<T = unknown> {
  status: number
  data: T
}

/** The newer API explains itself in `detail`, some older endpoints in `title`. */
export interface HttpErrorBody {
  detail?: string | Record<string, string>
  title?: string
}

export interface HttpError {
  message: string
  /** Absent when the service didn't answer, or something else came in place of its answer. */
  response?: HttpResponse<HttpErrorBody | string | null>
  request?: unknown
  config: {
    method?: string
    url?: string
    params?: unknown
    headers: Record<string, unknown>
    data?: unknown
  }
}

const logger = getLogger('http')

/** Registration and password reminder are forms of the website, which may answer them with a page. */
const WEBSITE_FORMS = ['registerAction', 'feedback']
/** With the sign-in through Facebook those where nobody is signed in. */
const PATHS_WITHOUT_CREDENTIALS = ['api/admin/userstatus-auth', ...WEBSITE_FORMS]

/** A list repeats its name with brackets behind it, a record's members stand within them. */
function serializeParameter([name, value]: [string, unknown]): string[] {
  if (value === undefined) return []
  if (value instanceof Date) return serializeParameter([name, value.toISOString()])
  if (Array.isArray(value)) return value.flatMap(item => serializeParameter([`${name}[]`, item]))
  if (typeof value === 'object' && value !== null) {
    return Object.entries(value).flatMap(([key, item]) => serializeParameter([`${name}[${key}]`, item]))
  }
  return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value ?? ''))}`]
}

/**
 * Where the service can't make a record of a list, it leaves a null, which would fail whoever reads the list. Texts
 * and numbers keep theirs: some lists go by position. A reviver would make parsing take twice as long.
 */
function dropNullRecords(value: unknown) {
  if (typeof value !== 'object' || value === null) return
  if (Array.isArray(value) && value.every(item => typeof item === 'object'))
    while (value.includes(null)) value.splice(value.indexOf(null), 1)
  for (const name in value) dropNullRecords(value[name as keyof typeof value])
}

const client = axios.create({
  baseURL: buildSettings.serviceOrigin,
  timeout: API_TIMEOUT,
  // Without it an aborted request has the same code as a time-out.
  transitional: { ...axios.defaults.transitional, clarifyTimeoutError: true },
  paramsSerializer: {
    serialize: params =>
      params instanceof URLSearchParams
        ? params.toString()
        : Object.entries(params).flatMap(serializeParameter).join('&'),
  },
})

/** An ordered list keeps the caller's order, a record begins with the user and the brand. */
function withStored(params: RequestOptions['params'], userId?: number, blogId?: number) {
  if (!(params instanceof URLSearchParams)) return { userId, blogId, ...params }
  const list = new URLSearchParams(params)
  for (const [name, value] of Object.entries({ blogId, userId })) {
    if (value !== undefined && !list.has(name)) list.append(name, String(value))
  }
  return list
}

async function addCredentials(config: InternalAxiosRequestConfig) {
  const path = config.url ?? ''
  if (PATHS_WITHOUT_CREDENTIALS.some(exempt => path.endsWith(exempt))) {
    logger.debug(`${path} ignored, request credentials not appended`)
    return config
  }
  // Read anew each time: a sign-in, a sign-out or another brand counts from the next request on.
  const [authData, blogId] = await Promise.all([stgAuthData.getReadable(), stgBlogId.getReadable()])
  if (authData) config.headers.set('X-QV-Auth', authData.userToken)
  config.params = withStored(config.params, authData?.userId, blogId)
  return config
}

/** What isn't JSON is an address or a bare word. A page's type tells nothing: gateways send them under any. */
const isPage = ({ data }: AxiosResponse) => typeof data === 'string' && /<[!?a-z]/i.test(data)

/** What came in place of an answer, if anything did. JSON that breaks off can't be parsed and stays a text. */
function findFault(response: AxiosResponse) {
  const { data, config } = response
  if (isPage(response)) return 'A web page came instead of an answer'
  if (typeof data === 'string' && /^\s*["{[]/.test(data)) return 'The answer is cut off'
  return (config as RequestOptions).neverEmpty && !data ? 'The answer is empty' : undefined
}

/**
 * The sign-in page of a public network, a gateway's own page or half an answer comes with the status of a success.
 * The failure has no `response` then, as if the service hadn't answered: nobody knows whether the request was
 * carried out.
 */
async function refuseNoAnswer(response: AxiosResponse) {
  dropNullRecords(response.data)
  const fault = findFault(response)
  if (!fault) return response
  const { config, request } = response
  // A page that stands in the way does so on every path.
  const isWebsite =
    WEBSITE_FORMS.some(form => config.url?.endsWith(form)) &&
    (await client.get('api/admin/healthcheck').catch(() => undefined))
  if (isWebsite) return response
  throw new AxiosError(fault, AxiosError.ERR_BAD_RESPONSE, config, request)
}

const failureHandlers: ((error: HttpError) => void)[] = []

function reportFailure(error: AxiosError): never {
  // Each of the client's transports words it in its own way.
  if (error.code === 'ETIMEDOUT') error.message = API_TIMEOUT_MESSAGE
  if (error.response) {
    logger.error(describeRequest(error.config ?? {}), error.response.status)
    // Logs and alerts show the body.
    if (isPage(error.response)) error.response.data = ''
  }
  for (const handler of failureHandlers) handler(error as HttpError)
  throw error
}

client.interceptors.request.use(addCredentials)
client.interceptors.response.use(refuseNoAnswer)
client.interceptors.response.use(undefined, reportFailure)

/** Every call to the service goes through here, in both generations of its API. */
export const http = {
  baseUrl: buildSettings.serviceOrigin,
  /** What every request starts from. */
  defaults: client.defaults,

  setLanguage(code: string) {
    client.defaults.headers.common['Accept-Language'] = code
  },
  /** Hears of every failure; the caller receives it all the same. */
  onFailure(handler: (error: HttpError) => void) {
    failureHandlers.push(handler)
  },

  get: <T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> => client.get(path, options),
  delete: <T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> =>
    client.delete(path, options),
  head: <T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> => client.head(path, options),
  /** A body is sent as JSON, `URLSearchParams` as a URL-encoded form, `FormData` as a multipart one. */
  post: <T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> =>
    client.post(path, body, options),
  put: <T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> =>
    client.put(path, body, options),
  patch: <T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> =>
    client.patch(path, body, options),
}
