/** The planner of a brand with odd records: one post for each case, known by its text. */
import { clipOf, DELIVERY, LEGACY, nameOf, storedPicture, STREAM, streamedVideo } from '../media/names.ts'
import type { Entry, Slot } from './entry.ts'
import type { Network } from './post.ts'

/**
 * The cases about addresses share this one picture: its name appears under the delivery address
 * and in the folders for pictures without thumbnails, so that only the address differs between
 * them.
 */
const latte = { motif: 'latte', variant: 1, shape: 'square' } as const
const picture = storedPicture(latte)
/**
 * Serves the streamed video, its backup and the one still being prepared, each of which builds
 * another address from the same clip.
 */
const clip = clipOf('cup', 'upright')
/**
 * Many entries share this very array, and the one below too. `seedPosts` only filters it into a
 * new list; code that changed it in place would change all those cases at once.
 */
const facebook: Network[] = ['facebook']
const instagram: Network[] = ['instagram']
/**
 * Spread first in the cases that use more than the bare failure, so that their own fields win: one
 * adds an id and a public address, another also puts markup in place of the message. `recordAt`
 * leaves the status ERROR as it is, however late it gets.
 */
const failed = { status: 'ERROR', detailedStatus: 'The network refused the post.' }
/**
 * Shows whether a text is treated as HTML. As markup, the picture fails to load and its handler
 * throws an error, and the bold tag vanishes; as plain text, every character stays visible. The
 * entity reveals a text that is decoded once too often, and the bare less-than sign one that is
 * cut off at a supposed tag. It stands in a post's text, first comment, note and author, and in a
 * network's message.
 */
const markup = '<img src=x onerror="throw new Error(\'ran\')"><b>bold</b> &amp; x<y'

/** The first is post 1020001 of brand 102, and tests rely on these numbers: add new cases at the end. */
// prettier-ignore
export const cases: [Slot, Entry][] = [
  [[1, '09:00'], { on: facebook, text: 'A pending post' }],
  [[1, '10:00'], { on: ['facebook', 'instagram'], text: 'A post with two pictures', media: [picture, `${LEGACY}/samples/photo.jpg`], mediaAltText: ['A latte', null], instagramData: { carouselTags: { 0: [{ username: 'cafemirlo', x: 0.3, y: 0.6 }] } } }],
  [[1, '11:00'], { on: facebook, text: 'A draft', draft: true }],
  [[1, '12:00'], { on: facebook, text: 'A post with notes', notes: [['marta', 'First note'], ['otto', 'Second note']], hasNotReadNotes: true }],
  [[1, '13:00'], { on: ['instagram', 'tiktok'], text: 'A video to publish by hand', autoPublish: false, media: [streamedVideo(clip)], videoCoverMilliseconds: 1500, instagramData: { type: 'REEL' } }],
  [[1, '14:00'], { on: facebook, text: 'A post of a Rotaqueue', rotaqueueData: { id: 1, name: 'Evergreen' } }],
  [[1, '15:00'], { on: ['twitter'], text: 'A thread', thread: ['Its second post', 'Its third post'] }],
  [[1, '16:00'], { on: facebook, text: 'A post in approval', approval: 'pending' }],
  [[2, '23:30'], { on: facebook, text: 'A post stored in Tokyo', timezone: 'Asia/Tokyo' }],
  [[-1, '09:00'], { on: facebook, text: 'A published post', media: [picture] }],
  [[-1, '10:00'], { on: instagram, text: 'A post sent to the phone', media: [picture], autoPublish: false }],
  [[-1, '11:00'], { on: facebook, text: 'A failed post', states: { facebook: failed } }],
  [[-1, '12:00'], { on: facebook, text: 'A post published with an error', states: { facebook: { ...failed, id: '1048', publicUrl: 'https://www.facebook.com/1048' } } }],
  [[-1, '13:00'], { on: facebook, text: 'A past draft', draft: true }],
  [-1, { on: facebook, text: 'A post being published', states: { facebook: { status: 'PUBLISHING' } } }],
  [[2, '09:00'], { on: facebook, text: `Markup ${markup}`, firstCommentText: markup, notes: [[markup, markup]] }],
  [[2, '10:00'], { on: facebook, text: 'Two  blanks, 日本語 and 👩‍👩‍👧\n\nWith @[104821|Café Mirlo] #café' }],
  [[2, '11:00'], { on: facebook, text: 'A post with dead media', media: [`${LEGACY}/gone.png`, 'no address', 'javascript:alert(1)//.png'] }],
  [[2, '12:00'], { on: instagram, text: 'A medium without an extension', media: [`${DELIVERY}/${nameOf(latte)}/public`] }],
  [[2, '13:00'], { on: facebook, text: 'Pictures without thumbnails', media: ['unprepared', 'failed'].map(folder => `${LEGACY}/${folder}/${nameOf(latte)}.png`) }],
  [[2, '14:00'], { on: facebook, text: 'A backup of a streamed video', media: [`${LEGACY}/cloudflare-video-backup/${nameOf(clip)}.mp4`] }],
  [[2, '15:00'], { on: ['tiktok'], text: 'A video that is still being prepared', media: [`${STREAM}/preparing_${nameOf(clip)}/downloads/default.mp4`] }],
  [[2, '16:00'], { on: ['linkedin'], text: 'A post with a document', media: [`${LEGACY}/samples/menu.pdf`], linkedinData: { documentTitle: 'Our menu' } }],
  [[-1, '14:00'], { on: ['facebook', 'linkedin'], text: 'A post with odd answers', media: null, states: { facebook: { status: 'ARCHIVED' }, linkedin: { ...failed, id: 0, detailedStatus: markup, publicUrl: 'javascript:alert(1)' } } }],
  [[45, '09:00'], { on: facebook, text: 'A post far ahead' }],
]
