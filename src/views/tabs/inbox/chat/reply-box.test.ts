import { beforeEach, describe, expect, it, vi } from 'vitest'
import { inboxService } from '@/services/inbox/InboxService'
import { type ConversationType, AVAILABLE_FILTER_TYPES } from '@/services/inbox/models/Inbox'
import { statusManager } from '@/services/StatusManager'
import { aBrand, anAccount } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { getEntries } from './entries'
import { getReplyBox } from './reply-box'

vi.mock('@/utils/ui/errors')

const MESSAGES = 'api/v2/inbox/conversations'
const service = useDemoService()

async function signIn(username: string, brandId: number) {
  const { userId: id, userToken } = await service.signIn(username)
  await statusManager.setCurrentAccount(anAccount({ id, username, apiPrivateToken: userToken }))
  statusManager.setCurrentBrand(aBrand({ id: brandId }))
}

async function refresh() {
  const owner = statusManager.getInboxOwner()
  const types = [...AVAILABLE_FILTER_TYPES]
  const load = await inboxService.getFilteredConversations({ types, networks: ['facebook', 'gmb'] })
  statusManager.setInboxConversations(load, owner)
}

function open(type: ConversationType = 'CHAT', id?: string) {
  const find = () =>
    statusManager
      .getInboxConversations()
      .value.result.find(each => (id ? each.id === id : each.type === type))!
  const conversation = find()
  id = conversation.id
  const box = getReplyBox(conversation)
  return {
    conversation,
    box,
    send(text = box.text) {
      box.write(text)
      return box.sendContent(find())
    },
    timesShown: (text: string) => getEntries(find()).filter(entry => entry.text === text).length,
    photos: () =>
      getEntries(find()).filter(entry => entry.self && (entry.mediaUrl || entry.attachments?.length)).length,
  }
}

const aPhoto = () => ({ src: 'blob:picked', type: 'image', value: new File(['x'], 'a.png') }) as const

const posted = async () => (await service.requests(MESSAGES)).filter(({ method }) => method === 'POST')

beforeEach(async () => {
  vi.mocked(handleGenericServiceError).mockClear()
  await service.reset({ now: '2026-03-10T12:00:00Z' })
  // Another user's look ends the drafts of the test before.
  await signIn('agata', 401)
  await refresh()
  open()
  await signIn('marta', 101)
  await refresh()
})

describe('a reply', () => {
  it.each(['CHAT', 'POST', 'REVIEW'] as const)(
    'to a %s joins the record once the service has it',
    async type => {
      const { box, send, timesShown } = open(type)
      const sent = send('Thank you!')
      expect([box.text, box.sending.length, timesShown('Thank you!')]).toEqual(['', 1, 0])
      await sent
      expect([box.sending.length, timesShown('Thank you!')]).toEqual([0, 1])
      await refresh()
      expect(timesShown('Thank you!')).toBe(1)
    },
  )

  it.each([
    ['before', false],
    ['after', true],
  ])('shows once when a refresh passes %s it has arrived', async (_case, carriedOut) => {
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', carriedOut })
    const { send, timesShown } = open()
    const sent = send('Hello')
    await vi.waitFor(async () => expect(await posted()).toHaveLength(1))
    await refresh()
    await service.release('late')
    await sent
    expect(timesShown('Hello')).toBe(1)
  })

  it('comes back before what was typed since, and leaves the other replies alone', async () => {
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', status: 400 })
    const { box, send, timesShown } = open()
    const first = send('First')
    await send('Second')
    box.text = 'Third'
    await service.release('late')
    await first
    expect([box.text, timesShown('First'), timesShown('Second')]).toEqual(['First\nThird', 0, 1])
    expect(handleGenericServiceError).toHaveBeenCalledOnce()
  })

  it.each([
    ['is not repeated when only its answer was lost', true, 2],
    ['is repeated when it never arrived', false, 3],
  ])('%s', async (_case, carriedOut, requests) => {
    const { box, send, timesShown } = open()
    await send('Yes')
    await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut })
    await send('Yes')
    // Without a look at the conversation nothing goes out.
    await service.planAnswer({ path: MESSAGES, method: 'GET', status: 500 })
    await send()
    expect(box.text).toBe('Yes')

    await send()
    expect([box.text, timesShown('Yes'), (await posted()).length]).toEqual(['', 2, requests])
    await refresh()
    expect(timesShown('Yes')).toBe(2)
  })

  it('goes out without the lines that have arrived after all, but whole when written anew', async () => {
    const { box, send, timesShown } = open()
    await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut: true, times: 2 })
    await send('First')
    await send('First\nSecond')
    expect(box.text).toBe('Second')
    box.write('')
    await send('Second')
    await refresh()
    expect([timesShown('First'), timesShown('Second')]).toEqual([1, 2])
  })

  it.each([
    ['CHAT', MESSAGES, true],
    ['CHAT', MESSAGES, false],
    ['POST', 'api/v2/inbox/post-comments', true],
  ] as const)('with a photo to a %s goes once (%s, carried out: %s)', async (type, path, carriedOut) => {
    const { conversation, box, send, timesShown, photos } = open(type)
    const [lost, other] = [aPhoto(), aPhoto()]
    await service.planAnswer({ path, method: 'POST', status: 504, carriedOut })
    await box.sendAttachment(conversation, lost)
    await box.sendAttachment(conversation, other)
    await send('Here it is')
    expect([box.isEmpty, photos(), timesShown('Here it is')]).toEqual([true, 2, 1])
    await refresh()
    expect([photos(), timesShown('Here it is')]).toEqual([2, 1])
  })

  it('waits with its own brand, and never goes out under another', async () => {
    const { conversation, box } = open()
    box.text = 'Half a thought'
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    expect(getReplyBox(conversation).text).toBe('')
    await box.sendContent(conversation)
    await box.sendAttachment(conversation, { src: 'blob:picked', type: 'image' })
    expect(await posted()).toEqual([])

    statusManager.setCurrentBrand(aBrand({ id: 101 }))
    expect(getReplyBox(conversation)).toMatchObject({
      text: 'Half a thought',
      attachments: [{ type: 'image' }],
    })
  })

  it('that fails after the sign-out is no news for the next user of the brand', async () => {
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', status: 500 })
    const { conversation, send } = open()
    const sent = send('Between us')
    statusManager.cleanStatusData()
    await signIn('agata', 101)
    await service.release('late')
    await sent
    expect(getReplyBox(conversation).isEmpty).toBe(true)
    expect(handleGenericServiceError).not.toHaveBeenCalled()
  })
})
