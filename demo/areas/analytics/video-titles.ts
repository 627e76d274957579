/*
 * Plain data for three lists of captions: a café's videos, the same café's streams and another
 * café's videos. Each entry is a pair of a short lower-case key, such as `beans` or `latte`, and a
 * title. A key stands for a subject and not for one entry, so an entry is told apart by its place
 * in its list or by its title. Nothing is computed here; the `Caption` type has the compiler check
 * that each entry keeps the shape of a pair.
 */
import type { Caption } from './captions.ts'

/**
 * Keys come back in this list: `latte` stands at indexes 2, 14 and 23, so a lookup by key finds
 * the first of several titles. Titles are free text and may hold a pipe, a colon, a comma or a
 * euro sign, which makes none of these fit as a separator when titles are joined.
 */
export const cafeVideos: Caption[] = [
  ['beans', 'We roast over an oak fire. Here is a whole batch, start to finish'],
  ['filter', 'The only pour-over recipe you need'],
  ['latte', 'Latte art for beginners: heart, tulip, rosetta'],
  ['hills', 'A week on the farm that grows our coffee | Huila, Colombia'],
  ['moka', 'Stop burning your moka pot coffee'],
  ['croissant', 'Three days for one croissant: a night in our bakery'],
  ['shop', 'What it really costs to run a café in Madrid'],
  ['iced', 'Cold brew or iced filter? A blind tasting'],
  ['cake', 'Burnt cheesecake, with all our secrets'],
  ['bag', 'How to read a bag of coffee in two minutes'],
  ['cup', 'Why does my espresso taste sour?'],
  ['bicycle', 'Forty deliveries, one bicycle, no rain jacket'],
  ['beans', 'A €30 grinder against a €900 grinder'],
  ['bun', 'Cardamom buns at home, without a mixer'],
  ['latte', 'Which plant milk steams best? We tried nine'],
  ['record', 'An hour of café sounds and quiet vinyl, to work to'],
  ['filter', 'Does water matter? Madrid tap against five bottles'],
  ['churros', 'Our five favourite breakfasts in La Latina'],
  ['bag', 'How decaf is made, and why ours is good'],
  ['toast', 'Sunday brunch service, seen from the kitchen'],
  ['cup', 'Baristas answer your most searched questions'],
  ['plant', 'Seven things to do with used coffee grounds'],
  ['oranges', 'Espresso and orange juice: it should not work'],
  ['latte', 'Nuria trains for the latte art final'],
]

/**
 * Twelve entries with twelve different keys, unlike the videos above. One title ends in an emoji
 * that takes two UTF-16 units, so cutting titles by `length` could split it in half.
 */
export const cafeStreams: Caption[] = [
  ['beans', 'Roast day! Watch the oak fire with Iván'],
  ['latte', 'Chat picks the latte art, Nuria pours it'],
  ['croissant', 'Night shift in the bakery: 200 croissants'],
  ['record', 'Vinyl night, live from the counter 🎶'],
  ['filter', 'Brew along: bring your beans and your questions'],
  ['shop', 'Morning rush, bar cam'],
  ['cup', 'Blind cupping: can we find our own coffee?'],
  ['cake', 'Cheesecake lab: three ovens, one winner'],
  ['hills', 'A call with the farm in Huila'],
  ['moka', 'We rate your home coffee corners'],
  ['iced', 'Inventing next month’s drink with you'],
  ['bag', 'Packing your orders and chatting'],
]

// prettier-ignore
export const rivalVideos: Caption[] = [
  ['latte', 'A day in the life of a barista'], ['filter', 'V60 or AeroPress: which one is for you?'],
  ['shop', 'A tour of our new place'], ['beans', 'Light, medium, dark: tasting them side by side'],
  ['cake', 'Baking the lemon cake that you keep asking for'], ['iced', 'Five iced coffees to make at home'],
  ['moka', 'The moka pot, the way our grandparents did it'], ['hills', 'Buying coffee in Honduras'],
  ['cup', 'Dialling in a new espresso'], ['toast', 'Testing the new brunch menu'],
  ['bag', 'Unboxing this month’s origins'], ['churros', 'Churros from scratch'],
  ['record', 'Live guitar in the back room'], ['bun', 'Cinnamon rolls, step by step'],
  ['plant', 'Slow morning on the patio'], ['croissant', 'Filling 100 pistachio croissants'],
  ['latte', 'Steaming milk without a machine'], ['beans', 'Your questions about roasting, answered'],
  ['oranges', 'Shopping for the café at the market'], ['filter', 'Staff brewing championship'],
  ['bicycle', 'A coffee ride across Madrid'], ['cup', 'What we learned in ten years behind the bar'],
  ['shop', 'Closing up: everything that we clean each night'],
]
