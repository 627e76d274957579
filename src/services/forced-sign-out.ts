import { createEventHook } from '@vueuse/core'
import { http, type HttpError } from '@/api/http'
import { closePopup } from '@/platform/popup'
import { getLogger } from '@/plugins/logger'
import { currentRoute, replace } from '@/router/navigation'
import { crispService } from '@/services/crisp/CrispService'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { closeAllOverlays } from '@/utils/overlays/closing'

const logger = getLogger('http')

/** The last chance to keep what the user was doing, before its overlays close. */
export const sessionEnding = createEventHook()

/** There a refused request is the normal answer to wrong credentials. */
const SIGN_IN_ROUTES = ['Login', 'LoginUserPass', 'TwoFactorCode']

/** Whether the service refuses the stored credentials or brand. */
export function endsSession(error: unknown) {
  const { response, config } = (error ?? {}) as Partial<HttpError>
  // A request that brings a password of its own asks about that one, not about the signed-in user.
  if (String(config?.headers?.Authorization ?? '').startsWith('Basic ')) return false
  if (response?.status === 401) return true
  return (
    response?.status === 403 && (response.data as { detail?: unknown })?.detail === 'Unauthenticated blog'
  )
}

/** Forgets the session in memory and on the device, whichever of them holds it. */
export async function clearSession() {
  statusManager.cleanStatusData()
  // In a connection page that stayed open the next person could replace this user's accounts.
  closePopup()
  await Promise.all([stgAuthData.clear(), stgBlogId.clear()])
}

/** A late answer says nothing about a session that has begun since, or about the brand after the one just left. */
async function isOutdated({ config: { headers, params }, response }: HttpError) {
  const [authData, blogId] = await Promise.all([stgAuthData.getReadable(), stgBlogId.getReadable()])
  if (authData?.userToken !== headers['X-QV-Auth']) return true
  const askedBrand =
    params instanceof URLSearchParams ? params.get('blogId') : (params as { blogId?: number })?.blogId
  return response?.status === 403 && String(askedBrand) !== String(blogId)
}

/** Ends the work on the screen. What is half done waits for its user's next sign-in. */
async function leave(isSignedIn: boolean) {
  // Not awaited: a listener may go on until the next sign-in.
  void sessionEnding.trigger()
  const closed = closeAllOverlays()
  // A link's token can be refused while nobody is signed in. No sign-in ends then, so its screen still says why.
  // In a window that nobody looks at, the overlays stay until somebody does, and another one may have signed in by then.
  if (isSignedIn) await clearSession()
  await closed
  await replace({ name: 'Login' })
  // A step back that was on its way can overtake it.
  if (!statusManager.isAccountDefined() && currentRoute.value?.path.startsWith('/tabs')) {
    await replace({ name: 'Login' })
  }
  crispService.reset()
}

async function signOut(error: HttpError) {
  if (await isOutdated(error)) return
  const { 'X-QV-Auth': credentials, Authorization: linkToken } = error.config.headers
  const isSignedIn = !!credentials || statusManager.isAccountDefined()
  // Work that goes on after its user's sign-out is refused, too. Somebody may be choosing a new password by then.
  if (!isSignedIn && !linkToken) return
  logger.info(`Status ${error.response?.status} found in an answer, signing the user out`)
  // The credentials still hold where only the brand is lost, and other windows may work with them.
  if (error.response?.status === 403) stgAuthData.leave()
  await leave(isSignedIn)
}

/** Another window has signed the user out, or somebody else in. */
async function followOtherWindows() {
  if (!statusManager.isAccountDefined() || (await stgAuthData.getReadable())) return
  logger.info('Another window has ended the session')
  await leave(true)
}

let signingOut: Promise<unknown> = Promise.resolve()

const track = (ended: Promise<void>) => {
  signingOut = Promise.all([signingOut, ended.catch(logger.error)])
}

export function installForcedSignOut() {
  http.onFailure(error => {
    if (SIGN_IN_ROUTES.includes(String(currentRoute.value?.name)) || !endsSession(error)) return
    // Requests already started in this turn still go out with the stored credentials.
    track(new Promise(resolve => setTimeout(resolve)).then(() => signOut(error)))
  })
  // Browsers tell it of what other windows write.
  addEventListener('storage', () => track(followOtherWindows()))
}

/** Completes when every refusal so far has had its consequences. */
export const signOutUnderWay = () => signingOut
