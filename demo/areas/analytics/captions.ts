/*
 * Holds the texts that posts show, as pairs of a motif and a caption, and files them in one table
 * by topic and then by kind. A brand's label goes through topicOf to a topic, and
 * captions[topic][kind] is then the list to draw from. The lists are plain module-level arrays,
 * and several places in the table point at the same one, so they are to be read and not altered.
 * Some texts hold alternatives in braces, divided by bars, and the table hands these out
 * unexpanded. withoutHashtags works on a single text, whichever list it came from.
 */
import type { DemoBrand } from '../../brands.ts'
import type { Motif } from '../../photos.ts'
import { brooklynPosts, brooklynReels, brooklynStories } from './brooklyn-captions.ts'
import { cafeNews, cafePins, cafeSketches } from './network-captions.ts'
import { cafeStreams, cafeVideos, rivalVideos } from './video-titles.ts'

/** What a post shows, and what it says. */
export type Caption = [Motif, string]

/**
 * These names are the columns of the captions table, and the check at the end of that table holds
 * each topic to the full set. A new kind added here stops the table from compiling until all four
 * topics have a list for it, and a kind removed here makes its leftover entries an error. So a
 * lookup by topic and kind needs no fallback for a missing list. A kind says where a text is used,
 * not that its texts are unique to it: a topic with few texts of its own gives the same list to
 * several kinds.
 */
export type CaptionKind =
  'posts' | 'reels' | 'stories' | 'members' | 'news' | 'pins' | 'sketches' | 'videos' | 'streams'

// prettier-ignore
const cafePosts: Caption[] = [
  ['latte', 'First flat white of the day, poured at 7:58. Doors open in two minutes. #cafelumbre #flatwhite #lalatina'],
  ['bag', 'New on the shelf: Finca El Mirador from Huila. Red plum, panela and a long cocoa finish. We bought eleven sacks and already wish it had been twenty. #specialtycoffee #newharvest'],
  ['croissant', 'Three days, 27 layers, gone by eleven. Set an alarm. 🥐 #croissant #madridbakery'],
  ['shop', 'We painted the front! Thank you to everyone who squeezed past the ladder all week for a cortado. #cafelumbre #lalatina'],
  ['beans', 'Why oak? It burns slowly and evenly, so the bean sweetens before it darkens. It also means that Iván gets up at five to light the roaster, splits the logs by hand and smells like a campfire until lunch. He says it is worth it. Taste it and tell him he is right. #woodroasted #coffeeroaster'],
  ['cake', 'Burnt cheesecake is back, and yes, the middle is meant to wobble. #tartadequeso #madridfoodie'],
  ['filter', 'Our recipe for home: 15 g of coffee, 250 g of water just off the boil, three minutes. Save this for tomorrow morning. #pourover #brewguide #specialtycoffee'],
  ['record', 'Vinyl night this week: bring a record, we play side A and the first coffee is on us. 🎶 #vinylnight #madridplans'],
  ['toast', 'Sourdough, avocado, a soft egg and a little too much pimentón. Brunch until four. #brunchmadrid #madridfoodie'],
  ['iced', 'Cold brew, tonic and a slice of orange. Sounds wrong, tastes very right. #coldbrew #cafelumbre'],
  ['hills', 'A postcard from Doña Elvira’s farm at 1,850 metres. This is the sixth year that we buy her whole harvest. #directtrade #specialtycoffee'],
  ['bun', 'Cardamom buns, out of the oven at 9 and at 12. Follow your nose down Calle de la Cebada. #madridbakery #lalatina'],
  ['cup', 'Rain outside, a free stool by the window and nobody asking you to hurry. #slowmorning #cafelumbre'],
  ['moka', 'Your grandmother was right about the moka pot. Start with hot water, keep the flame low and stop when it sputters. #brewguide #coffeeathome'],
  ['plant', 'Meet Ramona. She came as a cutting on opening day and now has a table of her own. 🌿 #cafelumbre'],
  ['oranges', 'Forty kilos of oranges came in from Valencia this morning. Juice until they are gone, then marmalade. #desayuno #madridfoodie'],
  ['latte', 'Nuria came second in the regional latte art final! Ask for the swan, she is still in the mood. 🦢 #latteart #baristalife'],
  ['churros', 'After the Rastro there is only one sensible plan. #churros #lalatina #madridplans'],
  ['bag', 'Our decaf has fooled three baristas and one food critic so far. Washed with sugar cane, roasted with the same care. #decaf #specialtycoffee'],
  ['bicycle', 'Beans now travel by bicycle anywhere inside the M-30. Order by noon, grind by dinner. #coffeeathome #shoplocal'],
  ['cake', 'Carrot cake, from the recipe of Marta’s mother. We changed nothing; we were not allowed to. #homemade #madridbakery'],
  ['beans', 'Open cupping this weekend: six coffees, one spoon, no wrong answers. Twelve places, link in bio. #cupping #coffeeroaster'],
  ['cup', 'Don Andrés has ordered the same café con leche for 1,000 mornings. Today it was on the house. ❤️ #regulars #lalatina'],
  ['shop', 'The terrace is open: six tables, sun from ten to two, water bowls for the dogs. #terraza #madridplans'],
  ['filter', 'On filter this week: Guji, Ethiopia. Jasmine, peach, and the reason why the bar has gone so quiet. #pourover #newharvest'],
  ['croissant', 'Yesterday’s croissant, soaked, filled with almond cream and baked again. The best second chance in town. #croissant #zerowaste'],
  ['plant', 'Take our coffee grounds home for your plants. The bucket is by the door, the paper bags are free. #zerowaste #shoplocal'],
  ['iced', 'Iced oat latte: a third of you order it whatever the weather, and we respect that. #icedlatte #cafelumbre'],
  ['toast', 'Pan con tomate, good oil, flaky salt. Some things need no new idea. #desayuno #brunchmadrid'],
  ['hills', 'Where does the price of a bag go? Swipe for every cent, from the farm to our shelf. #directtrade #coffeeroaster'],
  ['bun', 'We asked, 612 of you voted: cinnamon stays, pistachio joins. Democracy works. #madridbakery #homemade'],
  ['record', 'The playlist that you keep asking about is online: four hours of boleros, bossa and quiet jazz. #slowmorning #vinylnight'],
  ['latte', 'We are hiring a barista for weekends. Kindness required, tulips can be taught. #baristalife #madridjobs'],
]

// prettier-ignore
const cafeReels: Caption[] = [
  ['latte', 'A rosetta in eleven seconds. Sound on. #latteart'],
  ['beans', 'From green to first crack over an oak fire 🔥 #woodroasted'],
  ['croissant', 'The crunch test. Headphones recommended. #croissant'],
  ['shop', 'Opening up, 6:30 to 8:00, in half a minute. #cafelumbre'],
  ['filter', 'Three mistakes that make your filter coffee bitter. #brewguide'],
  ['cake', 'The wobble. That is the whole video. #tartadequeso'],
  ['iced', 'Espresso meets tonic, in slow motion. #coldbrew'],
  ['bicycle', 'Ride along on a delivery round through La Latina. #shoplocal'],
  ['bun', 'How to knot a cardamom bun, and how Iván does it. #madridbakery'],
  ['moka', 'We gave a champion barista a nine-euro moka pot. #coffeeathome'],
  ['hills', 'Picking day in Huila, filmed by Doña Elvira’s grandson. #directtrade'],
  ['churros', 'Dip, wait, bite. A tutorial. #churros'],
  ['cup', 'We guess your order from how you open the door. #baristalife'],
  ['bag', 'Stamping 300 bags by hand, to the beat. #coffeeroaster'],
  ['record', 'Last night, when the whole bar knew the chorus. #vinylnight'],
  ['toast', 'Sixty brunches an hour from a kitchen the size of a lift. #brunchmadrid'],
  ['oranges', 'One crate, one press, one very tired arm. #desayuno'],
]

// prettier-ignore
const cafeStories: Caption[] = [
  ['shop', 'We are open ☀️'], ['croissant', 'Last six. Run.'], ['latte', 'Heart or tulip? Vote!'],
  ['beans', 'Roasting today, the street smells great'], ['cake', 'Just out of the oven'],
  ['record', 'Now playing'], ['filter', 'On the brew bar: Guji'], ['toast', 'Two tables free for brunch'],
  ['bag', 'Your orders are on their way'], ['iced', 'Guess the new drink'], ['plant', 'Ramona has a new leaf'],
  ['bun', 'Second batch at noon'], ['cup', 'Ask us anything about coffee'], ['oranges', 'Squeezed this minute'],
  ['bicycle', 'Out on the round'], ['churros', 'Who is coming?'], ['hills', 'News from the farm'],
  ['moka', 'Two places left in the workshop'], ['shop', 'Thank you for today. See you at eight'],
]

// prettier-ignore
const members: Caption[] = [
  ['shop', 'Welcome to our new members! Say hello and tell us which street you are from.'],
  ['plant', 'I have more cuttings than windowsills. Free to a good home, I will bring them along.'],
  ['cake', 'Several of you asked for the recipe from the last meet-up. Here it is, with the sugar halved.'],
  ['bicycle', 'Anyone up for a slow ride along the river this weekend? Coffee afterwards, of course.'],
  ['cup', 'Found: a green scarf on the bench by the door. It is waiting behind the counter.'],
  ['record', 'Thank you all for last night. Who brought the Cesária Évora record? I need it in my life.'],
  ['oranges', 'My uncle sent far too many oranges again. Bring a bag.'],
  ['hills', 'Pictures from our day in the sierra. Eighteen went up, eighteen came down.'],
  ['moka', 'Does anybody know where to get a new seal for a very old moka pot?'],
  ['bun', 'First try at the buns from the workshop. Ugly, but none survived.'],
  ['toast', 'Poll: should the next shared breakfast start at ten or at eleven?'],
  ['beans', 'The compost bin is full of coffee grounds and the tomatoes have never been happier.'],
  ['latte', 'New in the neighbourhood and looking for someone to practise Spanish with. First round is mine.'],
  ['shop', 'The book swap shelf has room again. Crime novels go fastest.'],
  ['churros', 'We need four more volunteers for the street party. Payment is in churros.'],
  ['plant', 'What is eating my basil? Picture of the suspect in the comments.'],
  ['iced', 'Three years of this group today. Thank you for being the kindest corner of the internet.'],
  ['bag', 'Group order for beans goes out on the first. Put your kilos in the comments.'],
  ['croissant', 'Settle an argument: is dunking a croissant allowed in public?'],
  ['record', 'Our choir needs two more low voices. No audition, just turn up.'],
  ['bicycle', 'Repair afternoon in the square: bring a flat tyre, leave with a round one.'],
  ['hills', 'Does anyone know a walk that works with a pram and ends near lunch?'],
  ['filter', 'Lending out my hand grinder while I am away. It likes to be used.'],
  ['plant', 'The watering rota for next month is up. Two mornings are still free.'],
  ['cup', 'Reading circle: we chose the short one this time, so no excuses.'],
  ['cake', 'The cake sale raised 412 euros for the school library. You are wonderful.'],
  ['shop', 'Found this picture of our street in 1974. Who recognises the shop on the corner?'],
  ['oranges', 'Marmalade day was a success: 36 jars and only one burnt pan.'],
  ['latte', 'Chess players wanted for slow afternoons. I lose gracefully.'],
  ['toast', 'My sourdough starter has outgrown its jar again. Who wants a spoonful?'],
  ['iced', 'A reminder from the admins: be kind, and keep sales to the monthly thread.'],
]

/** Many accounts share these, so they differ in what stands in braces. */
// prettier-ignore
const rivals: Caption[] = [
  ['latte', 'Good morning, {Madrid|Lavapiés|Malasaña|neighbours}. The machine is warm. #coffeetime #madrid'],
  ['bag', 'A new {Kenyan has landed: blackcurrant, lime, brown sugar|Guatemalan is in: cocoa, plum, orange peel|Burundian is here: hibiscus, black tea, honey|Brazilian for the espresso: hazelnut, toffee, no nonsense}. #specialtycoffee'],
  ['toast', 'The new {brunch|spring|autumn|children’s} menu starts this week. Which one first? #brunchmadrid'],
  ['shop', 'Longer hours from now on: we {stay open until nine|open at seven|no longer close for lunch|are here on Mondays, too}. #madrid'],
  ['bun', 'Warm, sticky and {not for sharing|gone by noon|worth the queue|back on Fridays}. #bakery'],
  ['iced', '{Matcha or cold brew|Ice cubes or crushed ice|With milk or without|Tonic or lemonade}? Settle it in the comments. #coffeetime'],
  ['beans', 'Ten percent off {all beans when you bring your own jar|every kilo this weekend|the house blend until Sunday|your first order}. #zerowaste'],
  ['cake', '{Lemon and poppy seed|Chocolate and olive oil|Apple and walnut|Pear and ginger}, by popular demand. #bakery'],
  ['filter', '{Brewing class, two hours, all the coffee that you can take|Free tasting at noon, first come, first served|Bring your own grinder and we set it for you|Three filters, one origin: taste the difference}. #pourover'],
  ['record', 'Live {guitar|piano|jazz|flamenco} in the back room. Come early for a seat. #madridplans'],
  ['croissant', 'Coffee and a croissant for {3.90|3.50|4.20} before {ten|eleven}. #desayuno'],
  ['hills', 'Back from {Honduras|Colombia|Rwanda|Peru} with full notebooks and three new lots. #specialtycoffee'],
  ['cup', 'New cups, {thrown by a potter|painted by a friend|glazed by a student} two streets away. #shoplocal'],
  ['plant', 'The quietest table in the house. Laptops welcome until {one|four}. #madrid'],
  ['churros', 'Thick chocolate, thin churros, {since 1962|every day|and no regrets}. #desayuno'],
  ['moka', 'Giveaway! Tag the friend who {makes the worst coffee|is always late|never says no to cake}. #coffeetime'],
  ['oranges', 'Breakfast is better with something {freshly squeezed|orange|cold}. #desayuno'],
  ['bicycle', 'Show us your {helmet|bus ticket|library card} and the second espresso is free. #madrid'],
  ['latte', '{Oat, soy or almond, at no extra charge from today|Hearts, tulips, and once a llama|Flat white, small cup, big opinion}. #coffeetime'],
  ['bag', 'Subscriptions are open: a different {origin|roast|blend} at your door every month. #specialtycoffee'],
  ['cake', 'Whole cakes to order, with {two days’|one day’s} notice. #bakery'],
  ['shop', 'The secret is out: our second place opens in {Chamberí|Retiro|Usera|Delicias}. #madrid'],
  ['toast', 'Eggs any way you like, as long as you like them {poached|scrambled|runny}. #brunchmadrid'],
  ['cup', 'Stamp card full? The {tenth|next one} is ours. #coffeetime'],
  ['beans', '{Light, medium or dark|Washed, natural or honey|Whole or ground}: a short guide for the undecided. #specialtycoffee'],
  ['croissant', '{Pistachio|Almond|Butter|Dark chocolate}. We need say no more. #bakery'],
  ['iced', '{Horchata|Coconut water|Ginger beer} with a shot of espresso. You asked for it. #coffeetime'],
  ['record', '{Poetry|Chess|Short films} and vermouth, once a month, in the cellar. #madridplans'],
  ['plant', 'Our {patio|window|balcony} has never been greener. #madrid'],
  ['filter', 'Batch brew is now bottomless until {noon|eleven}. #pourover'],
  ['bun', 'Whatever is left at closing time goes for {half|a smile}. #zerowaste'],
]

// prettier-ignore
const general: Caption[] = [
  ['shop', 'The doors are open and the kettle is on. Come and say hello. #shoplocal'],
  ['hills', 'We closed for a day and took the whole team outside. Highly recommended. #team'],
  ['plant', 'Small changes around the place this week. Can you spot them? #behindthescenes'],
  ['record', 'What we listen to while we work. Your suggestions, please. #behindthescenes'],
  ['cake', 'Another year! Thank you to everyone who has been with us from the start. #thankyou'],
  ['bicycle', 'Come by bike: there are new stands right in front of the door. #neighbourhood'],
  ['cup', 'Planning next season over far too much coffee. News soon. #comingsoon'],
  ['oranges', 'You will find us at the market this weekend, third stall on the left. #shoplocal #weekend'],
  ['hills', 'One of you sent us this view, and it made our week. #thankyou'],
  ['shop', 'Open evening next week: look behind the scenes and ask us anything. #neighbourhood'],
  ['croissant', 'Breakfast for the early shift, who have earned it. #team'],
  ['plant', 'Less packaging, more green: what we changed, and what comes next. #sustainable'],
  ['record', 'The dates for next month are out. Link in bio. #comingsoon #weekend'],
]

/**
 * Entries are references, not copies. In brooklyn, news is the very array of posts, and sketches,
 * videos and streams are that of reels; members is one array for all four topics. Sorting or
 * pushing in place would therefore change other kinds and topics too. Lengths differ as well, so
 * an index must be bounded by the list it is used on: 20 is valid in the 33 coffee posts but gives
 * undefined in the 16 brooklyn ones. The closing satisfies checks the shape yet keeps the four
 * literal keys; a Record<string, …> annotation would widen them to string, and Topic with them.
 */
export const captions = {
  coffee: {
    posts: cafePosts,
    reels: cafeReels,
    stories: cafeStories,
    news: cafeNews,
    pins: cafePins,
    sketches: cafeSketches,
    videos: cafeVideos,
    streams: cafeStreams,
    members,
  },
  brooklyn: {
    posts: brooklynPosts,
    reels: brooklynReels,
    stories: brooklynStories,
    news: brooklynPosts,
    pins: cafePins,
    sketches: brooklynReels,
    videos: brooklynReels,
    streams: brooklynReels,
    members,
  },
  rivals: {
    posts: rivals,
    reels: rivals,
    stories: rivals,
    news: rivals,
    pins: rivals,
    sketches: rivals,
    videos: rivalVideos,
    streams: rivalVideos,
    members,
  },
  general: {
    posts: general,
    reels: general,
    stories: general,
    news: general,
    pins: general,
    sketches: general,
    videos: general,
    streams: general,
    members,
  },
} satisfies Record<string, Record<CaptionKind, Caption[]>>

/**
 * Taken from the keys of the table, so the two can't drift apart: a fifth topic added above
 * belongs to this type at once, and renaming one turns its old name into a compile error wherever
 * it is used as a Topic. It covers more than topicOf gives back, because rivals is a key of the
 * table but no label leads to it. Code that wants those texts has to name that topic itself.
 */
export type Topic = keyof typeof captions

/**
 * Reads nothing of the brand but its label and gives an answer for any label, including a missing
 * or empty one, which ends at general. The match is a plain search for a word anywhere in the
 * label, and it is case-sensitive: a label with a small "brooklyn" doesn't count as Brooklyn.
 * Renaming a brand can therefore move it to other texts. The declared return type matters too: it
 * makes a misspelt topic in the body an error here, where otherwise it would surface only at the
 * lookup in captions.
 */
export const topicOf = ({ label }: DemoBrand): Topic => {
  // This test has to come before the one for Lumbre, because a label may hold both words. "Lumbre
  // Brooklyn" gives brooklyn here; with the order reversed it would match Lumbre first and get the
  // texts of the Madrid café. Without a label the optional call yields undefined, which counts as
  // no match, so control moves on to the next line without an error.
  if (label?.includes('Brooklyn')) return 'brooklyn'
  // By now the label is known not to contain Brooklyn, so "Café Lumbre" gives coffee. Everything
  // else, a missing label included, gets general, whose texts name no city or café and so suit any
  // kind of brand.
  return label?.includes('Lumbre') ? 'coffee' : 'general'
}

/**
 * Cuts the run of hashtags that closes a text, together with the space before each. "A rosetta in
 * eleven seconds. Sound on. #latteart" becomes "A rosetta in eleven seconds. Sound on.", and two
 * or three tags in a row go in one match, as the group repeats up to the end. The anchor protects
 * a tag in mid-sentence, since words follow it. A tag needs a plain space in front, so a text that
 * is nothing but "#a #b" keeps "#a", and one after a line break stays. A trailing space prevents
 * the match altogether. Text without tags comes back unchanged.
 */
export const withoutHashtags = (text: string) => text.replace(/( #\S+)+$/, '')
