/*
 * Holds the conversations that a demo brand starts with, written as outlines: where it takes
 * place, its status, the age of its last line in minutes, then the lines from oldest to newest. A
 * topic picks one of three lists, and threadOf in outline.ts turns each outline into a thread by
 * giving its lines ids and times counted back from a starting instant. A line by US becomes an
 * entry without a sender, which stands for the brand. A further set, keyed by id, holds input that
 * is hard to display, such as markup, empty texts and missing posts.
 */
import type { Topic } from '../analytics/captions.ts'
import { DAY, EXPIRED, HOUR, picture, story, US, video } from './outline.ts'
import type { Outline } from './outline.ts'

/**
 * A customer's id is derived from the name alone, so whoever builds a customer from this constant
 * gets the same person as in the café's list, and another spelling would be somebody else. Her
 * seeded thread is READ with two lines of her own, so two count as heard. One more entry by her
 * makes three, and recordOf then tells the thread as PENDING.
 */
export const ANA = 'Ana Belmonte'

// prettier-ignore
const cafe: Outline[] = [
  ['INSTAGRAM', 'PENDING', 4, ['Lucía Ferrer', 'Hi! Do you take bookings for brunch? We would be six on Sunday, one of us in a high chair.']],
  [['FACEBOOK', 'croissant'], 'PENDING', 12, ['Pablo Ortega', 'Came at ten past eleven. Can confirm: gone. Could you put two aside tomorrow?']],
  ['FACEBOOK', 'PENDING', 26, ['José Antúnez', 'Good morning. My order 2841 arrived today, but ground for espresso. I had asked for whole beans.'], [US, 'We are sorry, José! Could you send us a picture of the label?'], ['José Antúnez', '', { attachments: [picture('bag')] }], ['José Antúnez', 'Here it is. No hurry, I have enough until Friday.']],
  ['INSTAGRAM', 'PENDING', 41, ['Chloé Marchand', '', story('mention', picture('latte', 'upright'))], ['Chloé Marchand', 'Best flat white of the whole trip ❤️']],
  [['TIKTOKBUSINESS', 'latte', 'reel'], 'PENDING', 55, ['dani.brews', 'what milk is that?? mine never gets that glossy'], ['Irene Soto', 'It is all in the jug angle, trust me']],
  ['INSTAGRAM', 'READ', 70, [ANA, 'Hello! I saw your baristas in a green work jacket with the little flame. Do you sell it?'], [US, 'Hi Ana! We do, but size M is sold out. More are being sewn: cafelumbre.example.com/shop'], [ANA, 'I will wait for it, then 🙂']],
  ['TWITTER', 'PENDING', 95, ['Marcus Webb', 'Is there wifi and a socket or two? I need a place for a couple of hours between trains.']],
  [['INSTAGRAM', 'cake'], 'READ', 2 * HOUR, ['Noelia Prats', 'Is the cheesecake gluten free?'], [US, 'It is! No flour at all, though it shares an oven with the croissants.'], ['Noelia Prats', 'Good enough for me. See you at five.']],
  [['LINKEDIN', 'hills'], 'PENDING', 3 * HOUR, ['Beatriz Salgado', 'Six years with one farm is rare. Would you talk about it at our food founders’ evening next month?']],
  [['YOUTUBE', 'filter', 'reel'], 'PENDING', 4 * HOUR, ['Henrik Dahl', 'Mistake number two was me for ten years. Which grinder are you using at 1:40?']],
  ['FACEBOOK', 'RESOLVED', 5 * HOUR, ['Carmen Ruiz', 'I think I left a blue umbrella by the window this morning.'], [US, 'Is it the one with a duck for a handle? It is safe behind the counter.'], ['Carmen Ruiz', 'That is him! I will come by after work.']],
  ['INSTAGRAM', 'READ', 6 * HOUR, ['Tomás Vidal', 'Save me one!!', story('reply_to', video('bun'))], [US, 'One is waiting with your name on the bag, until two.']],
  [['INSTAGRAM', 'beans', 'reel'], 'PENDING', 8 * HOUR, ['Yusuf Demir', 'Can one come and watch a roast?'], ['Greta Lindqvist', 'I would come too!'], ['Raúl Cano', 'Make that three.']],
  ['INSTAGRAM', 'PENDING', DAY - 2 * HOUR, ['Sofía Marín', 'First try at the rosetta from your reel. Be honest.', { attachments: [video('latte')] }]],
  [['FACEBOOK', 'record'], 'READ', DAY, ['Elena Campos', 'Who is in for vinyl night? I am bringing Chavela Vargas.'], ['Miguel Arce', 'In, with some Coltrane.'], ['Paula Nieto', 'Does a seven-inch count?'], [US, 'It counts, Paula, but then the coffee is an espresso.'], ['Hugo Serra', 'Save us the table by the speaker.'], ['Inés Roldán', 'And a stool for me!']],
  ['TWITTER', 'READ', DAY + HOUR, ['Priya Nair', 'Do you ship beans to Portugal?'], [US, 'We do, in three to four days, and for free from 40 €. All the details: https://www.cafelumbre.example.com/shipping']],
  ['FACEBOOK', 'PENDING', DAY + 2 * HOUR, ['Álvaro Benítez', 'Hello, we are planning a team breakfast for 25 people on the 14th.\n\nCould you do:\n– coffee and juice\n– pastries, some of them vegan\n– delivery to Calle de Toledo by 8:30?']],
  [['TIKTOKBUSINESS', 'croissant', 'reel'], 'READ', DAY + 3 * HOUR, ['mia_eats', 'I have watched this eleven times'], [US, 'It is even louder in person.']],
  ['INSTAGRAM', 'READ', DAY + 5 * HOUR, ['Javier Lozano', '', { properties: { is_unsupported: true } }], [US, 'Hi Javier, we cannot play voice messages here. Could you type it for us?'], ['Javier Lozano', 'Of course: are dogs allowed inside?']],
  [['INSTAGRAM', 'bag'], 'RESOLVED', DAY + 6 * HOUR, ['Kenji Watanabe', 'Would this work in a moka pot?'], [US, 'Beautifully. Ask us to grind it a little coarser than for espresso.']],
  [['LINKEDIN', 'bicycle'], 'READ', 2 * DAY, ['Fernando Gil', 'Do you deliver to offices as well? We get through four kilos a week.'], [US, 'We do, Fernando, every Tuesday. Write to oficinas@cafelumbre.example and we will bring samples.']],
  ['INSTAGRAM', 'READ', 2 * DAY + 3 * HOUR, ['Valeria Costa', '', story('mention', EXPIRED)], [US, 'Thank you for sharing, Valeria! Come back soon.']],
  [['YOUTUBE', 'moka', 'reel'], 'READ', 3 * DAY, ['Giulia Bianchi', 'My nonna approves, except for the scales.'], [US, 'Tell her that we only use them when the camera is on.'], ['Sam Okafor', 'Starting with hot water changed everything for me.']],
  ['FACEBOOK', 'READ', 3 * DAY + 4 * HOUR, ['Rosa Medina', '', { status: 'DELETED' }], ['Rosa Medina', 'Sorry, that one was for my sister. But while I am here: can I order a whole carrot cake?']],
  [['FACEBOOK', 'shop'], 'RESOLVED', 4 * DAY, ['Andrés Quintana', 'It looks wonderful. I took this on my way home.', { attachments: [picture('shop', 'wide')] }], [US, 'Don Andrés! May we frame it?']],
  ['TWITTER', 'RESOLVED', 4 * DAY + 5 * HOUR, ['Oliver Grant', 'I was charged twice for one cortado yesterday.'], [US, 'You were, and we apologise. The 2.20 € are on their way back, and the next one is ours.'], ['Oliver Grant', 'Arrived. Thanks for being so quick.']],
  [['INSTAGRAM', 'iced', 'reel'], 'READ', 5 * DAY, ['Marina Puig', 'I was ready to hate this and I had two.']],
  ['INSTAGRAM', 'READ', 6 * DAY, ['Estudio Barro', 'We make cups two streets from you and would love to show you a few.', { attachments: [picture('cup'), picture('plant', 'portrait')] }], [US, 'These are lovely. Come by any afternoon and ask for Marta.']],
  [['TIKTOKBUSINESS', 'cake', 'reel'], 'RESOLVED', 7 * DAY, ['leo.cooks', 'recipe or it did not happen'], [US, 'Cream cheese, eggs, sugar, cream, and more heat than feels right.']],
  ['FACEBOOK', 'READ', 8 * DAY, ['Teresa Blanco', 'Is the entrance wide enough for a wheelchair?'], [US, 'Yes, there is no step, and the toilet is accessible too.'], ['Teresa Blanco', 'Thank you, that is good to know.']],
  [['FACEBOOK', 'beans'], 'READ', 10 * DAY, ['Ramón Iglesias', 'Does the coffee taste of smoke, then?'], [US, 'Not at all: the beans turn in a closed drum and only get the heat.']],
  ['TWITTER', 'READ', 12 * DAY, ['Madrid Bocado', 'You are in our list of the ten best breakfasts in town: madridbocado.example.com/breakfasts'], [US, 'What an honour! We have printed it for the fridge.']],
  [['YOUTUBE', 'hills', 'reel'], 'RESOLVED', 15 * DAY, ['Camila Restrepo', 'I grew up an hour from there. Thank you for showing the people behind the cup.'], [US, 'We will read this to Doña Elvira on our next call.']],
  ['INSTAGRAM', 'RESOLVED', 18 * DAY, ['Nico Herrera', 'Is the weekend job still open?'], [US, 'It is! Bring your CV, or just yourself, on Thursday after four.']],
  [['LINKEDIN', 'latte'], 'READ', 21 * DAY, ['Laura Esteve', 'Our hospitality students would love a morning behind your bar. Who could I talk to?']],
  [['INSTAGRAM', 'plant'], 'READ', 24 * DAY, ['Berta Llorente', 'Does Ramona give cuttings?'], ['Iker Zabala', 'Put me on the list as well.']],
  ['FACEBOOK', 'RESOLVED', 30 * DAY, ['Gonzalo Rey', 'Do you sell gift vouchers?'], [US, 'For any amount, at the counter or at cafelumbre.example.com/gifts']],
  [['TIKTOKBUSINESS', 'churros', 'reel'], 'READ', 36 * DAY, ['sara.travels', 'adding this to my Madrid list right now']],
  ['INSTAGRAM', 'READ', 44 * DAY, ['Emma Collins', 'Which of your coffees is the least acidic? It is a present for my father.'], [US, 'The house blend: chocolate, hazelnut and no surprises.']],
  [['FACEBOOK', 'toast'], 'RESOLVED', 60 * DAY, ['Mónica Sanz', 'Brunch on weekdays too?'], [US, 'Every day until four.']],
  ['TWITTER', 'READ', 85 * DAY, ['Jonas Weber', 'Will the cupping be in English?'], [US, 'In both languages, and mostly in slurps.']],
  [['YOUTUBE', 'bun', 'reel'], 'READ', 120 * DAY, ['Astrid Nyberg', 'As a Swede I came to complain, but that is a proper knot.']],
  ['FACEBOOK', 'READ', 370 * DAY, ['Lola Carrasco', 'We had our first date at your window table. Could we take wedding pictures there?'], [US, 'We would be offended if you took them anywhere else.'], ['Lola Carrasco', 'Here is our favourite. Thank you for everything!', { attachments: [picture('cup', 'portrait')] }]],
  [['INSTAGRAM', 'oranges'], 'RESOLVED', 385 * DAY, ['Víctor Palau', 'When is the marmalade ready?'], [US, 'On Saturday, forty jars.']],
  ['INSTAGRAM', 'RESOLVED', 400 * DAY, ['Alba Torres', 'Are you open on public holidays?'], [US, 'From nine to three. We need the coffee too.']],
]

// prettier-ignore
const brooklyn: Outline[] = [
  ['INSTAGRAM', 'PENDING', 6, ['Keisha Brown', 'Hey! Are you open on the holiday? Asking for eleven relatives.']],
  [['FACEBOOK', 'churros'], 'PENDING', 19, ['Danielle Ortiz', 'Drove in from Queens and they were sold out at 10:45. Can you hold two portions next Saturday?']],
  ['FACEBOOK', 'READ', 45, ['Sam Feldman', 'Do you do coffee for events? We are 60 people in Dumbo, on a Thursday.'], [US, 'We do, Sam! One barista, one machine and no speeches. Shall I send you the menu?'], ['Sam Feldman', 'Please do. No speeches sounds perfect.']],
  [['INSTAGRAM', 'latte'], 'PENDING', 2 * HOUR, ['Marisol Vega', 'This is exactly how my grandmother in Burgos made it 😭']],
  ['INSTAGRAM', 'READ', 3 * HOUR, ['Theo Nakamura', 'First try at your cold brew tonic. Honest opinions, please.', { attachments: [picture('iced', 'portrait')] }], [US, 'The layers! We are slightly jealous.']],
  [['INSTAGRAM', 'beans', 'reel'], 'READ', 6 * HOUR, ['Grace Kowalski', 'So that is what our street smells of. Keep going.'], [US, 'Until noon today. Come over and look into the drum.']],
  ['FACEBOOK', 'PENDING', 9 * HOUR, ['Andre Williams', 'My order 1187 says delivered, but there is nothing at the door.']],
  [['FACEBOOK', 'record'], 'READ', DAY, ['Lucy Chen', 'Is it fine to bring a seven-inch?'], [US, 'It is, but then the coffee is an espresso.']],
  ['INSTAGRAM', 'RESOLVED', DAY + 4 * HOUR, ['Mateo Rivera', 'Did anyone find a grey beanie yesterday?'], [US, 'It is keeping Ramona the plant warm. Come and get it any time.'], ['Mateo Rivera', 'Ha! On my way.']],
  [['INSTAGRAM', 'toast'], 'RESOLVED', 2 * DAY, ['Hannah Stein', 'Is the bread vegan?'], [US, 'It is: flour, water, salt and three days.']],
  ['FACEBOOK', 'READ', 4 * DAY, ['Greenpoint Gazette', 'We are writing about the new roasters on the waterfront. Would Marta have ten minutes this week?'], [US, 'With pleasure. She is in town until Friday.']],
  ['INSTAGRAM', 'RESOLVED', 8 * DAY, ['Jamal Carter', 'Do gift cards from Madrid work here?'], [US, 'They do, and the other way round, too.']],
]

// prettier-ignore
const general: Outline[] = [
  ['INSTAGRAM', 'PENDING', 18, ['Hannah Fischer', 'Hello! What are your opening hours this weekend?']],
  [['FACEBOOK', 'shop'], 'PENDING', 50, ['Piotr Zieliński', 'Is there somewhere to park nearby?']],
  ['FACEBOOK', 'READ', 3 * HOUR, ['Maya Levin', 'Do you sell gift vouchers?'], [US, 'We do, for any amount. Shall we put one aside for you?'], ['Maya Levin', 'Yes please, for fifty.']],
  [['INSTAGRAM', 'cake'], 'READ', DAY, ['Diego Ramos', 'Congratulations to the whole team!'], [US, 'Thank you, Diego!']],
  ['TWITTER', 'PENDING', DAY + 2 * HOUR, ['Ruth Adler', 'I am writing about the neighbourhood. Would you have ten minutes for me?']],
  [['YOUTUBE', 'hills'], 'READ', 2 * DAY, ['Tariq Aziz', 'Where was this filmed? It looks beautiful.']],
  [['LINKEDIN', 'plant'], 'PENDING', 3 * DAY, ['Claire Dubois', 'Are you taking interns next spring?']],
  [['TIKTOKBUSINESS', 'record'], 'READ', 4 * DAY, ['finja.k', 'need this playlist']],
  ['INSTAGRAM', 'RESOLVED', 6 * DAY, ['Omar Haddad', 'Can I pay by card?'], [US, 'Of course, and by phone too.']],
]

/**
 * When adding to a list, the form of the place decides the kind. A bare network makes a private
 * conversation, which only FACEBOOK, INSTAGRAM and TWITTER have; a pair with a motif makes
 * comments under a post, which TWITTER lacks. A thread of a kind that its network doesn't have is
 * listed by no endpoint. The motif should also occur in the topic's captions, among the reels if
 * 'reel' is given and among the posts otherwise, because postOf falls back to an empty text
 * without complaint.
 */
const byTopic: Partial<Record<Topic, Outline[]>> = { coffee: cafe, brooklyn }

/**
 * A topic without a list of its own gets the general one, so the result is never undefined. Each
 * call hands out the same array, not a copy. threadOf builds new threads and entries from it, but
 * it takes over the attachments and properties of a line by reference, so changing those in a
 * thread would change them for every thread made from the same outline.
 */
export const outlinesOf = (topic: Topic) => byTopic[topic] ?? general

/**
 * One text that goes wrong visibly wherever it is not treated as plain text. Inserted as HTML, the
 * picture fails to load and its handler throws an error, the 2 turns bold, and the tags vanish
 * from the sentence. Shown properly, every character appears as typed, including the lone
 * less-than sign, the ampersand and the braces. It stands in a private message, in the text of a
 * post and in a comment, so that each of these places is covered; recordOf passes it on without
 * escaping.
 */
const MARKUP = '<img src=x onerror="throw new Error(1)"> <b>2 < 3</b> & {braces} @:link | more'

/** What strangers and careless networks send, by id. */
// prettier-ignore
export const oddOutlines: Record<string, Outline> = {
  'odd-markup': ['FACEBOOK', 'PENDING', 1,
    ['<b>Tom & Jerry</b>', MARKUP],
    ['<b>Tom & Jerry</b>', 'See "https://example.com/menu?a=1&b=2" or example.org, never javascript:alert(1)'],
    ['<b>Tom & Jerry</b>', `Tom & Jerry   wrote\n\n${'Loooooooooo'.repeat(12)}ng`]],
  'odd/id?with#signs::and more': ['INSTAGRAM', 'READ', 2, [{ id: 'faceless' }, 'I have neither a name nor a picture.']],
  'odd-media': ['INSTAGRAM', 'READ', 3,
    ['Mia Media', '', { attachments: ['/demo/legacy-media/samples/photo.jpg', '/demo/legacy-media/samples/clip.webm'] }],
    ['Mia Media', '', { attachments: [EXPIRED, 'javascript:alert(1)'] }],
    ['Mia Media', 'A story without an address', story('reply_to')],
    ['Mia Media', 'A text that is held back', { status: 'HIDDEN' }]],
  'odd-link': [['FACEBOOK', { text: MARKUP, mediaUrls: [EXPIRED], link: 'javascript:alert(1)' }], 'READ', 5,
    ['Eve Stranger', MARKUP, { attachments: [EXPIRED] }]],
  'odd-alone': [['INSTAGRAM', { properties: { igMediaProductType: 'FEED' } }], 'READ', 6, [US, 'Only the brand has commented here.']],
  'odd-no-root': [['INSTAGRAM', {}], 'READ', 7, ['Quiet Quentin', ''], ['Quiet Quentin', 'My first comment was empty.']],
}
