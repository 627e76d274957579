/** Query parameters and members of records whose values no log, alert or copied text may show. */
export const PARAMETERS_TO_HIDE = [
  'password',
  'fbaccesstoken',
  'code_challenge',
  'verifier',
  'userToken',
  'token',
  'secret',
  'otp',
  'accessToken',
  'apiPrivateToken',
  'recoveryToken',
  'oldPassword',
  'oldPasswordValidated',
]

const HIDDEN = '******'

export interface RequestDescription {
  method?: string
  url?: string
  params?: unknown
}

type Parameters = URLSearchParams | Record<string, unknown>

export const masked = (name: string, value: unknown) =>
  value != null && PARAMETERS_TO_HIDE.includes(name) ? HIDDEN : value

/** The query parameters as JSON text, secrets masked. A list of pairs stays one, since its names may repeat. */
function maskedParameters(params: Parameters): string {
  if (params instanceof URLSearchParams) {
    return JSON.stringify([...params].map(([name, value]) => [name, masked(name, value)]))
  }
  return JSON.stringify(params, masked)
}

/**
 * Everything that may be told of a request: method, path and parameters, each only where the request has it.
 * Headers and bodies carry credentials and never appear.
 */
export function requestLines({ method, url, params }: RequestDescription): string[] {
  return [
    method?.toUpperCase(),
    url,
    params && typeof params === 'object' ? maskedParameters(params as Parameters) : undefined,
  ].filter(line => line !== undefined)
}

export const describeRequest = (request: RequestDescription) => requestLines(request).join(' ')
