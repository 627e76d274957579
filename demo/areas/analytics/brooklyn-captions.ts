/** The café's younger sister speaks to New Yorkers, who are in more of a hurry. */
import type { Caption } from './captions.ts'

// prettier-ignore
export const brooklynPosts: Caption[] = [
  ['shop', 'Good morning, Brooklyn. The line moves faster than the G train, we promise. #lumbrebrooklyn #greenpoint'],
  ['churros', 'Churros and thick chocolate, every Saturday until they are gone. Last week that was 10:40. #churros #brooklyneats'],
  ['latte', 'Café con leche in a glass, the way our sister in Madrid pours it. #cafeconleche #brooklyncoffee'],
  ['beans', 'Roasted over oak in Red Hook since spring. If the street smells of campfire and caramel, that is us. #woodroasted #redhook'],
  ['record', 'Sunday is side A day: bring a record, we play it, your first cortado is on us. 🎶 #vinyl #brooklynweekend'],
  ['toast', 'Bread, tomato, oil, salt. Four things, two minutes, no avocado. #pancontomate #brooklynbrunch'],
  ['cake', 'Burnt cheesecake by the slice or by the wheel. Yes, we deliver to your office. #basquecheesecake #brooklyneats'],
  ['bag', 'New on the shelf: Finca El Mirador from Huila, the same harvest that they are drinking in Madrid tonight. #specialtycoffee'],
  ['bicycle', 'Free cold brew for everyone who comes by bike this week. The rack is new, too. #bikebrooklyn'],
  ['plant', 'Ramona’s first American leaf! Her mother stands in La Latina and is very proud. 🌿 #lumbrebrooklyn'],
  ['iced', 'Eleven gallons of cold brew, and no room left in the fridge. Come and help. #coldbrew #brooklyncoffee'],
  ['cup', 'No laptops at the counter before ten. Talk to a stranger, it works. #greenpoint #slowmorning'],
  ['bun', 'Cardamom buns at 8 and at 11. The 11 o’clock ones are for people with babies. #brooklynbakery'],
  ['oranges', 'The oranges are from Florida, the press is from Valencia, the arm is Danny’s. #freshjuice'],
  ['filter', 'On the brew bar: Guji, Ethiopia. Peach, jasmine and a very quiet room. #pourover #brooklyncoffee'],
  ['croissant', 'Yesterday’s croissant, almond cream, second oven. Nothing here retires early. #zerowaste'],
]

// prettier-ignore
export const brooklynReels: Caption[] = [
  ['shop', 'Opening up on a Monday, 5:50 to 7:00, in half a minute. #lumbrebrooklyn'],
  ['churros', 'Eleven feet of churro in one go. Danny’s record stands. #churros'],
  ['latte', 'Flat white, cortado, café con leche: spot the difference. #brooklyncoffee'],
  ['beans', 'First crack over an oak fire, two blocks from the water 🔥 #woodroasted'],
  ['bicycle', 'Twelve pounds of coffee across the Pulaski Bridge. #bikebrooklyn'],
  ['cake', 'We sent the wobble to Madrid for approval. #basquecheesecake'],
  ['iced', 'How to pour a cold brew tonic without losing the layers. #coldbrew'],
  ['record', 'The whole counter knew the chorus. #brooklynweekend'],
]

// prettier-ignore
export const brooklynStories: Caption[] = [
  ['shop', 'Open until six ☀️'], ['churros', 'Eight portions left'], ['latte', 'Hot or iced? Vote!'],
  ['beans', 'Roasting until noon'], ['cake', 'Just out of the oven'], ['record', 'Now playing'],
  ['bun', 'Second batch at eleven'], ['bicycle', 'Your beans are on the bridge'],
]
