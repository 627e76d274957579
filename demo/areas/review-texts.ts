/** Who wrote it, the stars, what it says, and what the brand has answered, if it has. */
export type ReviewText = [reviewer: string, stars: number, text?: string, reply?: string]

/** Newest first. */
// prettier-ignore
const coffee: ReviewText[] = [
  ['Lucía Ferrer', 5, 'The best flat white I have had in Madrid, and the cardamom bun was still warm. Nuria even drew a swan for my daughter.'],
  ['Tom Whitaker', 3, 'Lovely coffee, but we waited 25 minutes for a table on Sunday and nobody took our name. Can you book for brunch?'],
  ['Inés Robledo', 5, 'You can smell the oak from the corner. Took a bag of El Mirador home and it is every bit as good there.', 'Thank you, Inés! Give it a week after roasting and the plum comes out even more.'],
  ['Kenji Mori', 4, 'Careful filter coffee and staff who like to talk about it. A little loud around noon.'],
  ['Carmen Ortiz', 5],
  ['Daniel Okafor', 5, 'Came for one cortado, stayed for the whole of side B. Vinyl night is a gem.', 'Bring a record next time, Daniel, and the first coffee is on us.'],
  ['Sophie Laurent', 2, 'The croissants were sold out at half past ten, for the second time. If you know that they go, why not bake more?', 'You are right, Sophie, and we are sorry. From this week a second tray comes out at eleven.'],
  ['Álvaro Núñez', 5, 'Pan con tomate as it should be, and a café con leche that is really hot. My new breakfast place.'],
  ['Hannah Becker', 5, 'We found this place on our first morning and came back on each of the other five. By the third day they knew our order, by the fifth they had planned our trip to Toledo, told us which train to take and packed two buns for the way. The coffee is excellent, but it is the people that we will remember.', 'This made our week, Hannah. We hope that Toledo lived up to the buns!'],
  ['Marcos Vidal', 4, 'Good wifi, enough sockets and nobody hurries you. Laptops are not allowed at weekends, which is fair.'],
  ['Priya Nair', 5, 'Oat milk at no extra charge, and a decaf that tastes of coffee. Thank you!', 'Our pleasure, Priya. That decaf has fooled a few baristas too.'],
  ['Rafael Soto', 1, 'The door said open until eight. At twenty to eight the machine was already switched off.', 'That should not have happened, Rafael. We have changed our closing routine, and we owe you a coffee.'],
  ['Elena Marín', 5, 'The burnt cheesecake. That is the review.'],
  ['Jonas Lindqvist', 4, 'Serious espresso, a bit on the dark side for me. The Guji on filter was wonderful.', 'Thanks, Jonas. Ask for the guest espresso next time: it is much lighter.'],
  ['Paula Iglesias', 5, 'Water bowl and a biscuit for the dog before we had even sat down.'],
  ['Andrés Molina', 5, 'I have had breakfast here every day for three years. I see no reason to stop.', 'And we see no reason to let you, Don Andrés.'],
  ['Chloe Bennett', 3, 'Pretty place and good toast, but four euros is a lot for a small juice.'],
  ['Mateo Rossi', 5, 'As an Italian I came to complain. I could not.', 'We are having this framed, Mateo.'],
  ['Noelia Campos', 4, 'The terrace gets the sun all morning. Only six tables, so come early.'],
  ['Samir Haddad', 5, 'Did the Saturday cupping with Iván. Two hours, six coffees, and I finally know what I like.', 'Thank you for coming, Samir. The next one is all about Ethiopia.'],
  ['Greta Novak', 4, 'Excellent cold brew. The step at the door is hard with a pram, but they ran out to help.', 'Thanks for telling us, Greta. A ramp is on order.'],
  ['Javier Peña', 5, 'Ordered beans at eleven and they came by bicycle at four, roasted two days before.'],
  ['Olivia Grant', 5, 'Perfect stop after the Rastro. Churros, chocolate and a stool by the window.', 'The only sensible plan for a Sunday. See you soon, Olivia!'],
]

// prettier-ignore
const general: ReviewText[] = [
  ['Laura Méndez', 5, 'Friendly from the first minute to the last. We will be back.'],
  ['Peter Novak', 3, 'Good, but hard to find: the sign is hidden behind a tree.'],
  ['Amira Khalil', 5, 'They remembered us from last year. That says it all.', 'How could we forget? Thank you, Amira.'],
  ['Jan Kowalski', 4],
  ['Sara Lindgren', 2, 'Nobody answered the phone, three days running.', 'We are sorry, Sara. The line was down, and it works again.'],
  ['Diego Ramos', 4, 'Fair prices and no fuss. Busy at weekends.', 'Thanks, Diego. Mornings are quieter.'],
  ['Emma Clarke', 1, 'Closed, although the hours here said open.'],
  ['Luca Bianchi', 5, 'Exactly as our friends had promised.'],
]

/**
 * `coffee` speaks of beans, buns and Madrid and suits only a café there, while `general` names no
 * trade and fits other brands. The entries have no dates: their place in the list is their age, so
 * a new one belongs at the top. The fields go by position. An entry may stop after the stars, as
 * one in each of these two lists does, so code that reads them must cope with a missing text. A
 * reply comes fourth and therefore needs a text before it.
 */
export const reviewTexts = { coffee, general }

/** Older ones, which fit any brand. */
// prettier-ignore
export const furtherReviews: ReviewText[] = [
  ['Beatriz Luna', 5, 'Always a pleasure.', 'Likewise, Beatriz!'],
  ['Oliver Hartmann', 4, 'Small, busy and worth the wait.', 'Thank you for waiting, Oliver.'],
  ['Nerea Gil', 5, 'My favourite place in the neighbourhood.'],
  ['Yusuf Demir', 5, 'Kind people who know what they are doing.', 'Thank you, Yusuf. We have told the team.'],
  ['Clara Fontaine', 3, 'Nice enough, though I had expected more after all these reviews.', 'Tell us what was missing, Clara: we would like another try.'],
  ['Hugo Serrano', 5, 'Brought my parents, and now they go without me.', 'They are very welcome, and so are you.'],
  ['Mei Chen', 4, 'Spotless, calm and easy to reach by metro.'],
  ['Pablo Arias', 5, 'Five stars, and I do not give them lightly.', 'Then we will look after them. Thanks, Pablo!'],
  ['Freya Olsen', 5, 'A local sent us here. Listen to the locals.'],
  ['Iker Salas', 2, 'They forgot about us, and we had to ask twice.', 'We are sorry, Iker. We were one short that day, which is no excuse.'],
  ['Rosa Delgado', 5, 'You can tell that they care about every detail.', 'We do. Thank you for noticing, Rosa.'],
  ['Ben Carter', 4, 'Very good. Cards are accepted, and they speak English.'],
  ['Alba Prieto', 5, 'I left my scarf, and they kept it for me for a month.', 'It suited the coat stand, but it suits you better.'],
  ['Tiago Costa', 4, 'Good value for this part of town.', 'Obrigados, Tiago!'],
  ['Nadia Petrova', 5, 'Warm light, good music, and no hurry.'],
  ['Sergio Blanco', 3, 'Fine on a weekday. Too crowded on a Saturday.'],
  ['Isla Murray', 5, 'The highlight of our weekend.', 'What a compliment. Come back soon, Isla.'],
  ['Víctor Cano', 5, 'Never a bad day here in two years.', 'We have had a few, but we are glad that they did not show.'],
  ['Leila Mansour', 4, 'Patient with my allergies and clear about everything.', 'Always ask, Leila: we are happy to check.'],
  ['Gonzalo Rey', 5, 'Recommended without a doubt.'],
  ['Anouk de Vries', 5, 'I wish we had one of these at home.', 'Never say never. Dank je, Anouk!'],
  ['Teresa Bravo', 4, 'Just as good as on the day they opened.', 'Thank you for staying with us, Teresa.'],
]
