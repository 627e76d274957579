/*
 * Turns the posts of a brand's blog into article records with an address, a date, a text and their
 * numbers. The feed settings in `blog` go to `postsOf` with the days asked for, and each post that
 * comes back gets a title and an excerpt from one of two fixed pools, one for coffee brands and
 * one for all others. The choice rests on the account's seed and the post's day, not on the range
 * that was asked for. View counts are null for a brand whose site isn't counted, while comments
 * are passed on regardless.
 */
import { storyOn } from '../../../series.ts'
import type { Account } from '../accounts.ts'
import { instantOf, postsOf } from '../posts.ts'
import type { Feed } from '../posts.ts'
import { addressOf, isCounted } from './site.ts'

type Article = [title: string, excerpt: string]

// prettier-ignore
const cafe: Article[] = [
  ['Why we roast our beans over oak', 'Gas would be easier. Iván explains what the fire does to a bean, and why he still gets up at five for it.'],
  ['A better moka pot in four steps', 'Hot water, a low flame, no tamping and a cold cloth at the end. That is all that it takes.'],
  ['Three days for one croissant', 'From the first fold on Monday to the oven on Thursday: a diary of 27 layers.'],
  ['A week in the hills of Huila', 'We went to pick with Doña Elvira’s family, and came back with sore hands and eleven sacks.'],
  ['Our burnt cheesecake, at last', 'You have asked for the recipe for four years. Five ingredients, one very hot oven.'],
  ['Filter coffee without the gadgets', 'A jug, a paper and a kitchen scale make a better cup than most machines do.'],
  ['Iced coffee or cold brew?', 'One takes two minutes and the other sixteen hours. We tasted both blind.'],
  ['Latte art for shaky hands', 'Nuria’s first lesson for every new barista: forget the swan and learn the milk.'],
  ['The cardamom bun, knot by knot', 'Twelve pictures of the twist that took us a whole winter to learn.'],
  ['Ten records for a slow Sunday', 'What was played most at our vinyl nights, and who brought it.'],
  ['What your plants think of coffee', 'Used grounds are good for some and bad for others. Ramona has tested them all.'],
  ['Where to eat churros after the Rastro', 'Our neighbours’ five favourite counters, all within ten minutes on foot.'],
]

// prettier-ignore
const general: Article[] = [
  ['A look inside our shop', 'What happens before the doors open, told by those who are there first.'],
  ['A day in the hills with the team', 'We closed for a day and went outside. This is what we brought back.'],
  ['Coming by bicycle', 'The quietest ways to us, and where to leave your bike when you are here.'],
  ['More plants, less packaging', 'What we changed this year, what it cost, and what comes next.'],
  ['The records that we work to', 'Everybody chose three. Nobody agreed on the order.'],
  ['Cake for another year', 'A thank-you to everyone who has been with us from the start.'],
  ['Your questions over a cup of coffee', 'The ten things that you ask us most, answered at length.'],
  ['Oranges and neighbours at the market', 'Why we keep a stall on Saturdays, whatever the weather.'],
]

/**
 * `every` is used twice, by the feed and by the choice of text in `articlesOf`, so a change to it
 * also moves titles to other days.
 */
export const blog: Feed = {
  name: 'web/blog',
  captions: 'posts',
  every: 4,
  counts: [1],
  types: ['post'],
  reach: 640,
  rates: { comments: 0.02 },
}

/** Newest first. */
export function articlesOf(account: Account, days: string[]) {
  const pool = account.topic === 'coffee' ? cafe : general
  return postsOf(account, blog, days).map(post => {
    // Story numbers 40 to 43 give turn 10 and 44 gives turn 11. Without the division, numbers four
    // apart would reach only 3 of the 12 café texts.
    const turn = Math.floor(storyOn(account.seed, post.day).number / blog.every)
    // The pool starts again when it's used up: turn 14 takes index 2 of the 12 café texts, or
    // index 6 of the 8 general ones.
    const [title, excerpt] = pool[turn % pool.length]!
    // "Iced coffee or cold brew?" becomes `iced-coffee-or-cold-brew`. `\w` knows only ASCII
    // letters, digits and the underscore, so an accented letter in a title would split its word.
    const slug = title.toLowerCase().match(/\w+/g)!.join('-')
    return {
      postUrl: addressOf(account, `/blog/${post.day.slice(0, 7)}/${slug}`),
      date: instantOf(account, post),
      title,
      excerpt,
      commentsCount: post.comments,
      pageViews: isCounted(account) ? post.reach : null,
      totalPageViews: isCounted(account) ? post.impressions : null,
    }
  })
}
