/*
 * Holds the wording of a café's posts as plain data, without any logic. Entries are tuples, so
 * position gives the meaning: first the motif, last the text, and in articles and guides a title
 * between them. Title and text are both strings, so the compiler wouldn't notice if they were
 * swapped. Paragraph breaks and hashtags are part of the text itself. The lists speak for the same
 * house and share people such as Nuria and Iván, so a change to one may have to be matched in
 * another.
 */
import type { Motif } from '../../photos.ts'

/** What a post shows, its title where the network has titles, and what it says. */
type Story = [Motif, title: string, text: string]

// prettier-ignore
export const tweets: [Motif, string][] = [
  ['cup', 'The grinder has been dialled in. The staff will take a little longer.'],
  ['croissant', 'Croissant forecast: plentiful until ten, scattered by eleven, none in the afternoon.'],
  ['beans', 'If Calle de la Cebada smells of toast and caramel today, that is us. You are welcome.'],
  ['latte', 'Somebody asked for a latte with a map of Portugal on it. Nuria did not even blink.'],
  ['record', 'Whoever left a Chavela Vargas record with us: we have it, and we are in no hurry.'],
  ['moka', 'There is no “x” in espresso. There is no judgement either. Come in.'],
  ['shop', 'Open as usual on the holiday, from nine. Bring the relatives, we have chairs.'],
  ['iced', 'Today’s count: 214 cortados, 96 flat whites and one very brave espresso tonic.'],
  ['cake', 'One slice of cheesecake left. This is not a drill.'],
  ['plant', 'The wifi password is still “talktoeachother”. It does work, we promise.'],
  ['bicycle', 'Order beans before noon and Iván pedals them over today: https://cafelumbre.example.com/shop'],
  ['churros', 'Poll for a slow afternoon: churros or porras? Friendships have ended over less.'],
  ['filter', 'Keep your beans out of the fridge. They pick up everything, like a five-year-old.'],
]

// prettier-ignore
export const articles: Story[] = [
  ['hills', 'What we paid for our coffee this year', 'We paid 2.4 times the market price for green coffee this year.\n\nIt is the best money that we spend: the same four families, a better harvest every season, and no surprises in the cup. All figures are in our yearly report. #directtrade'],
  ['latte', 'A four-day week behind the bar', 'A year ago our baristas moved to a four-day week at the same pay.\n\nNobody has left since, sick days have halved and the queue moves faster. Happy to share the rota with any café that wants to try.'],
  ['bag', 'Coffee for your office', 'Twelve offices in Madrid now start their day with our beans. We lend the grinder, train the team and deliver by bicycle every Monday.\n\nThere is room on the round for three more.'],
  ['beans', 'Ten lessons from a wood-fired roaster', 'Roasting over oak leaves no room for autopilot. Iván wrote down what 2,000 batches have taught him about attention, patience and keeping notes. Most of it is not about coffee.'],
  ['shop', 'We are hiring', 'We are looking for a head baker: early mornings, a new deck oven, two days off in a row and a free hand with the menu.\n\nWrite to us, or better, bring something that you baked. #hiring'],
  ['plant', 'A year without paper cups', '41,000 paper cups fewer than the year before. A one-euro deposit did what three years of polite signs could not. #zerowaste'],
  ['filter', 'Barista school, third class', 'Eight young people from the neighbourhood finished our barista course last week. Six already have a job, two of them with us. The next class begins in spring.'],
]

// prettier-ignore
export const news: [Motif, string][] = [
  ['toast', 'Brunch is served every weekend until four. Book a table for up to eight, or take your chance at the counter.'],
  ['bag', 'Bring your own jar and get ten percent off all beans, ground as you like while you wait.'],
  ['shop', 'We now open at 7:30 on weekdays, for everyone who catches the early metro at La Latina.'],
  ['croissant', 'Coffee and a pastry from our own oven for 4.20, every weekday before ten.'],
  ['filter', 'Home brewing workshop this month: two hours, three methods and a bag of beans to take along.'],
  ['cake', 'Whole cakes to order with two days’ notice. The burnt cheesecake serves ten, or four honestly.'],
  ['record', 'Vinyl night, Thursdays from seven. Free entry, vermouth on tap.'],
]

// prettier-ignore
export const guides: Story[] = [
  ['filter', 'Pour-over in three minutes', '15 g of coffee, 250 g of water and four slow pours. The recipe that we use at the bar, step by step.'],
  ['bun', 'Cardamom buns at home', 'A soft overnight dough, freshly ground cardamom and the knot that looks harder than it is.'],
  ['moka', 'A moka pot without bitterness', 'Hot water, a low flame and the right moment to stop. Three small changes for a sweeter cup.'],
  ['cake', 'Burnt Basque cheesecake', 'Five ingredients, one very hot oven and the courage to take it out while it wobbles.'],
  ['iced', 'Cold brew in a jam jar', 'Coarse coffee, cold water and a night in the fridge. It keeps for a week, in theory.'],
  ['latte', 'Your first latte art heart', 'Nuria shows how to steam the milk, where to begin and when to cut through.'],
  ['toast', 'Pan con tomate, properly', 'Grate the tomato, toast the bread well and be generous with the oil.'],
]

/**
 * These three texts follow on from one another, first the water, “Then the beans”, then “The
 * rest”, so they make sense only in this order and complete. They have no motif and no title,
 * unlike the entries above, and “It starts with the water” expects an opening text before it that
 * isn't in this list.
 */
export const threadEnds = [
  'It starts with the water. Madrid’s is soft and sweet, so we leave it almost as it is.',
  'Then the beans: never older than a month, never ground before you order.',
  'The rest is paying attention. Come and watch, the stools at the counter have the best view.',
]
