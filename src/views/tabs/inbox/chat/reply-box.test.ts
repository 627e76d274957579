/*
 * Drives the reply box through a demo service whose answers can be planned: held back, failed, or
 * lost after the service has done its work (`carriedOut: true` with a 504). Each test sends
 * through `open`, then compares what is left in the box, what the record shows and how many posts
 * went out. `refresh` loads the service's own version, which tells a reply that really arrived
 * from one that was only added locally. Boxes live as long as the module, so `beforeEach` has to
 * empty them.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { inboxService } from '@/services/inbox/InboxService'
import { type ConversationType, AVAILABLE_FILTER_TYPES } from '@/services/inbox/models/Inbox'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { aBrand, anAccount } from '@/test/builders'
import { isAskedBeforeReload } from '@/test/reload'
import { useDemoService } from '@/test/service'
import { openAlert } from '@/utils/overlays/dialogs'
import { handleGenericServiceError, openErrorAlert } from '@/utils/ui/errors'
import { getEntries } from './entries'
import { getReplyBox } from './reply-box'

// Vitest hoists these calls above the imports, so the reply box gets the mocks too. A test that
// expects a question has to supply the user's choice.
vi.mock('@/utils/overlays/dialogs')
vi.mock('@/utils/ui/errors')

/**
 * Loading and replying share a path, which is why most plans name a method and `posted` filters by
 * it.
 */
const MESSAGES = 'api/v2/inbox/conversations'
const COMMENTS = 'api/v2/inbox/post-comments'
const ANSWERS = 'api/v2/inbox/reviews/replies'
const service = useDemoService()

/**
 * Sets both the account and the brand, which are parts of the key under which `getReplyBox` keeps
 * a box.
 */
async function signIn(username: string, brandId: number) {
  const { userId: id, userToken } = await service.signIn(username)
  await statusManager.setCurrentAccount(anAccount({ id, username, apiPrivateToken: userToken }))
  statusManager.setCurrentBrand(aBrand({ id: brandId }))
}

/**
 * Replaces the loaded records, so an entry that was only added locally is gone afterwards unless
 * the service has it.
 */
async function refresh() {
  const types = [...AVAILABLE_FILTER_TYPES]
  const load = await inboxService.getFilteredConversations({ types, networks: ['facebook', 'gmb'] })
  statusManager.setInboxConversations(load)
}

function open(type: ConversationType = 'CHAT', id?: string) {
  // Searched anew at each use, because a refresh replaces the records and an older reference would
  // show outdated entries.
  const find = () =>
    statusManager
      .getInboxConversations()
      .value.result.find(each => (id ? each.id === id : each.type === type))!
  const conversation = find()
  // From here on the search goes by id, so later calls stay with this conversation even if another
  // of its type comes first.
  id = conversation.id
  const box = getReplyBox(conversation)
  return {
    conversation,
    box,
    // Without an argument it sends what stands in the box. Writing the same text again keeps the
    // doubts about earlier attempts, as long as the box isn't empty.
    send(text = box.text) {
      box.write(text)
      return box.sendContent(find())
    },
    texts: () => getEntries(find()).map(({ text }) => text),
    timesShown: (text: string) => getEntries(find()).filter(entry => entry.text === text).length,
    photos: () =>
      getEntries(find()).filter(entry => entry.self && (entry.mediaUrl || entry.attachments?.length)).length,
  }
}

/**
 * A new object each time: the box tells attachments apart by identity, and these share one `src`.
 */
const aPhoto = () => ({ src: 'blob:picked', type: 'image', value: new File(['x'], 'a.png') }) as const

const posted = async (path = MESSAGES) =>
  (await service.requests(path)).filter(({ method }) => method === 'POST')

beforeEach(async () => {
  vi.clearAllMocks()
  await service.reset({ now: '2026-03-10T12:00:00Z' })
  await signIn('marta', 101)
  await refresh()
  for (const conversation of statusManager.getInboxConversations().value.result) {
    const box = getReplyBox(conversation)
    // Attachments go first, since `write('')` forgets earlier attempts only when the box is then
    // empty.
    box.attachments = []
    box.write('')
  }
})

describe('a reply', () => {
  it.each(['CHAT', 'POST', 'REVIEW'] as const)(
    'to a %s joins the record once the service has it',
    async type => {
      const { box, send, timesShown } = open(type)
      const sent = send('Thank you!')
      // Checked before any await: the box is cleared and the reply listed as sending at once, but
      // the record waits for the service.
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
    // In the second case the refresh already brings the entry, so the count of 1 exceeds the 0
    // from before and no local copy is added. In the first the count is still 0, and one is.
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', carriedOut })
    const { send, timesShown } = open()
    const sent = send('Hello')
    // The post follows other asynchronous steps, so the refresh has to wait until the service has
    // received it.
    await vi.waitFor(async () => expect(await posted()).toHaveLength(1))
    await refresh()
    await service.release('late')
    await sent
    expect(timesShown('Hello')).toBe(1)
  })

  it('comes back before what was typed since, and leaves the other replies alone', async () => {
    // The plan covers one request, so it catches "First" while "Second" goes through.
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
    ['CHAT', MESSAGES, 2],
    ['POST', COMMENTS, 2],
    ['REVIEW', ANSWERS, 0],
  ] as const)(
    'to a %s is sent when only its answer was lost, and else an error',
    async (type, path, times) => {
      const { box, send, timesShown } = open(type)
      await send('Yes')
      // The second "Yes" counts as arrived because the look-up finds two where one stood before. A
      // review has no such count; its answer is compared with the text.
      await service.planAnswer({ path, method: 'POST', status: 504, carriedOut: true })
      await send('Yes')
      expect([box.text, vi.mocked(handleGenericServiceError).mock.calls]).toEqual(['', []])
      await service.planAnswer({ path, method: 'POST', status: 504 })
      await send('Of course')
      expect(box.text).toBe('Of course')
      expect(handleGenericServiceError).toHaveBeenCalledOnce()

      await send()
      // Four posts: "Yes" twice and "Of course" twice. A review keeps only its latest answer,
      // hence no "Yes" in its row.
      expect([box.text, (await posted(path)).length]).toEqual(['', 4])
      await refresh()
      expect([timesShown('Yes'), timesShown('Of course')]).toEqual([times, 1])
    },
  )

  // The columns are whether the first "Yes" arrived, what is sent next, what then stays in the
  // box, and which texts the conversation gained. For "Yes\nAt nine" the line "Yes" is taken out
  // and "At nine" is posted. "Yes, at nine" has no such line, so after an arrival it stays in the
  // box with an alert.
  it.each([
    ['once', true, 'Yes', '', ['Yes']],
    ['again', false, 'Yes', '', ['Yes']],
    ['without the lines that have arrived', true, 'Yes\nAt nine', '', ['Yes', 'At nine']],
    ['not in two versions', true, 'Yes, at nine', 'Yes, at nine', ['Yes']],
    ['in its new version', false, 'Yes, at nine', '', ['Yes, at nine']],
  ])('whose fate was unknown goes out %s', async (_case, carriedOut, changed, left, arrived) => {
    const { box, send, texts } = open()
    const before = texts().length
    await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut })
    // Two failures: one for the look-up right after the lost answer, one for the look-up that
    // precedes the second try.
    await service.planAnswer({ path: MESSAGES, method: 'GET', status: 500, times: 2 })
    await send('Yes')
    // Without a look at the conversation nothing goes out.
    await send()
    expect([box.text, (await posted()).length]).toEqual(['Yes', 1])
    expect(openErrorAlert).toHaveBeenCalledTimes(2)

    await send(changed)
    await refresh()
    expect([box.text, texts().slice(before)]).toEqual([left, arrived])
    expect(openAlert).toHaveBeenCalledTimes(left ? 1 : 0)
    // Whoever wants the new version out as well sends it once more.
    await send()
    // The earlier attempt was settled by the previous look-up, so nothing holds the new version
    // back now.
    expect(box.text).toBe('')
  })

  it('goes out whole when written anew, whatever has arrived', async () => {
    const { box, send, timesShown } = open()
    await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut: true })
    await service.planAnswer({ path: MESSAGES, method: 'GET', status: 500 })
    await send('Yes')
    // Emptying the box drops the doubt, so the next "Yes" is a reply of its own and both are
    // shown.
    box.write('')
    await send('Yes')
    await refresh()
    expect(timesShown('Yes')).toBe(2)
  })

  it.each([
    ['CHAT', MESSAGES],
    ['POST', COMMENTS],
  ] as const)('with photos to a %s brings each once, also when some were lost', async (type, path) => {
    const { conversation, box, send, timesShown, photos } = open(type)
    // Two photos arrive and one doesn't, but all three answers are lost and the three look-ups
    // fail, so every photo comes back. They look alike, and only counting can tell that one is
    // missing.
    await service.planAnswer({ path, method: 'POST', status: 504, carriedOut: true, times: 2 })
    await service.planAnswer({ path, method: 'POST', status: 504 })
    await service.planAnswer({ path, method: 'GET', status: 500, times: 3 })
    await Promise.all([1, 2, 3].map(() => box.sendAttachment(conversation, aPhoto(), new Visit())))
    expect(box.attachments).toHaveLength(3)

    await send('Here they are')
    // Each round takes one attachment, and the doubts last because the box isn't empty until the
    // final one has left.
    while (!box.isEmpty) await send()
    await refresh()
    expect([photos(), timesShown('Here they are')]).toEqual([3, 1])
  })

  it.each([1, 2])('with a photo alone goes out once after a text with a photo, kept as %d', async entries => {
    const { conversation, box, send, photos } = open()
    // Bound before the spy is set, so the replacement below reaches the real method and doesn't
    // call itself.
    const load = inboxService.getFilteredConversations.bind(inboxService)
    const spy = vi.spyOn(inboxService, 'getFilteredConversations')
    onTestFinished(() => spy.mockRestore())
    spy.mockImplementation(async (...asked) => {
      const { result, errors } = await load(...asked)
      // Imitates a network that splits a text with a photo: one entry keeps the text without
      // media, the other the media without text. Either way the pair adds one photo to the count.
      for (const each of entries === 2 ? result : [])
        each.messages = each.messages?.flatMap(message =>
          message.text
            ? [
                { ...message, attachments: [], mediaUrl: undefined },
                { ...message, text: '' },
              ]
            : message,
        )
      return { result, errors }
    })
    // The conversation may hold photos already, so only the difference counts: one with "Look",
    // one alone.
    const before = photos()
    box.attachments = [aPhoto()]
    await send('Look')
    await service.planAnswer({ path: MESSAGES, method: 'POST', status: 504, carriedOut: true })
    await box.sendAttachment(conversation, aPhoto(), new Visit())
    expect([box.isEmpty, photos() - before]).toEqual([true, 2])
    expect(handleGenericServiceError).not.toHaveBeenCalled()
  })

  // With `destructive` the photo replaces the colleague's answer, which then contains a link. With
  // `cancel` it waits in the box and "We are sorry" stays. "Half a" is never part of it, since an
  // attachment is sent alone.
  it.each([
    ['destructive', [], 'https://'],
    ['cancel', [{ src: 'blob:picked' }], 'We are sorry'],
  ])(
    'to a review that a colleague has answered meanwhile goes out after a question, and alone: %s',
    async (role, waiting, answer) => {
      const { conversation, box } = open('REVIEW')
      const { provider, id, participants } = conversation
      // Goes past the box straight to the service, so the loaded record doesn't know of this
      // answer.
      await inboxService.sendReviewComment(provider, 'We are sorry', id, undefined, 101)
      vi.mocked(openAlert).mockResolvedValueOnce({ role })
      box.write('Half a')
      await box.sendAttachment(conversation, aPhoto(), new Visit())
      const [, reviewer, message] = vi.mocked(openAlert).mock.lastCall!
      expect([reviewer, message.at(-1)]).toEqual([participants[0]!.name, 'We are sorry'])
      expect(box).toMatchObject({ text: 'Half a', attachments: waiting, sending: [] })
      await refresh()
      const { text } = open('REVIEW', id).conversation.review!.reply
      expect(text).toMatch(answer)
      expect(text).not.toMatch('Half a')
    },
  )

  it('to a review with a photo has arrived when its text names the photo, and is no news later', async () => {
    const { conversation, box, send } = open('REVIEW')
    await service.planAnswer({ path: ANSWERS, status: 504, carriedOut: true })
    await box.sendAttachment(conversation, aPhoto(), new Visit())
    expect(box.isEmpty).toBe(true)
    // The record holds a prompt where the service has a link. The box recognises the link as its
    // own last reply, so it asks nothing.
    await send('Thank you!')
    expect(box.isEmpty).toBe(true)
    expect(openAlert).not.toHaveBeenCalled()
  })

  it('is found in its own brand when the user has gone to another meanwhile', async () => {
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', status: 504, carriedOut: true })
    const { box, send } = open()
    const sent = send('Yes')
    // The box keeps the brand it was made for, so posting and looking up still concern 101.
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    await service.release('late')
    await sent
    expect(box.isEmpty).toBe(true)
    expect(handleGenericServiceError).not.toHaveBeenCalled()
  })

  it('waits with its own brand, and never goes out under another', async () => {
    const { conversation, box } = open()
    box.text = 'Half a thought'
    // Made before the switch, as it stands for the brand in which the picking began; one made
    // later would let the photo go out.
    const visit = new Visit()
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    expect(getReplyBox(conversation).text).toBe('')
    await box.sendAttachment(conversation, { src: 'blob:picked', type: 'image' }, visit)
    expect(await posted()).toEqual([])

    statusManager.setCurrentBrand(aBrand({ id: 101 }))
    expect(getReplyBox(conversation)).toMatchObject({
      text: 'Half a thought',
      attachments: [{ type: 'image' }],
    })
  })

  it('whose answer was lost with the sign-in does not go out twice when its user is back', async () => {
    await service.planAnswer({ path: MESSAGES, method: 'POST', hold: 'late', status: 504, carriedOut: true })
    const { box, send, timesShown } = open()
    const sent = send('Yes')
    // The service must have the post before the sign-out, since the case is a reply that arrived
    // unseen.
    await vi.waitFor(async () => expect(await posted()).toHaveLength(1))
    statusManager.cleanStatusData()
    // The reply is still under way, which is enough for the question even though the text has left
    // the box.
    expect(isAskedBeforeReload()).toBe(true)
    await signIn('marta', 101)
    await service.release('late')
    await sent
    expect(box.text).toBe('Yes')

    await refresh()
    // The look-up finds "Yes", nothing of the reply remains, and the number of posts stays at 1.
    await send()
    expect([box.text, timesShown('Yes'), (await posted()).length]).toEqual(['', 1, 1])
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
    // The question covers the boxes of all users, and the text that failed is back in the first
    // user's box.
    expect(isAskedBeforeReload()).toBe(true)

    await signIn('marta', 101)
    expect(getReplyBox(conversation).text).toBe('Between us')
  })
})
