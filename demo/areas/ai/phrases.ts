// prettier-ignore
export const tones = [
  'FORMAL', 'INFORMAL', 'HUMOROUS', 'CREATIVE', 'POSITIVE', 'AFFECTIONATE', 'IRONIC', 'DRAMATIC', 'MELANCHOLIC',
  'DESCRIPTIVE', 'EDUCATIONAL', 'SCIENTIFIC', 'EMPATHIC',
]

/** What texts are put together from. `%` stands for what the user asked about, `@` for the brand. */
interface Phrases {
  /**
   * What `/languages` gives out as `language`; the key of the entry goes out as `locale`, and it
   * is the key that `/text-completion` takes in its `language` parameter. Sending `es` works,
   * while sending `Spanish` is refused with 400. A new name leaves requests as they are, but a new
   * key breaks those that send the old one. The order of the entries counts too: the language
   * guess begins with the first one and moves on only for more hints, so a prompt such as "12345"
   * is written up in English.
   */
  name: string
  /** Tells that a prompt is in this language. */
  hint: RegExp
  /** The words that ask for a post and don't belong in it. */
  request: RegExp
  /** One for each tone, in their order. */
  moods: string[]
  /**
   * The first text of an answer takes the first entry, the next one the second, so five entries
   * are enough to give the five texts of the largest request different ones. An empty list would
   * make `replace` fail on undefined. Marks are replaced in one pass, so a `%` in the user's own
   * words stays. The words put for `%` get a capital at the start, or when a question mark stands
   * two characters before: in "@? %." the `%` is at 3 and the `?` at 1. After "Now at @: " they
   * stay as typed.
   */
  subjects: string[]
  /**
   * Sentences for the middle of a text: one in a medium text, four in a long one, none in a short
   * one. They are taken in a row from the position of the text plus the count of uses, wrapping at
   * the end. With `uses.used` at 1 the first long text takes entries 1 to 4, the second 2, 3, 4
   * and 0. With fewer than four entries a long text would repeat a sentence. The row may begin
   * anywhere, so no entry can rely on the one before it. Marks are not replaced here: a `%` or `@`
   * would reach the user as it stands.
   */
  details: string[]
  /**
   * Closes the body of a medium or long text; a short one goes without. The place is twice the
   * count of uses plus the position of the text, modulo the length. With five entries the first
   * text gets entry 2 at use 1, then 4, 1, 3 and 0, so all come up in turn. A list of four would
   * give it just 2 and 0, because steps of two skip the odd ones. Details move by one at each use
   * and also come round after five, so at use 6 the same request gets the answer of use 1 again.
   */
  endings: string[]
}

// prettier-ignore
export const phrases: Record<string, Phrases> = {
  en: {
    name: 'English',
    hint: /\b(the|our|and|with|about|for|is|new|write)\b/gi,
    request: /^(please )?((write|create|make)\b.{0,40}?\b(about|on|for|announcing)|announce|promote|a post about) /i,
    moods: ['We are pleased to share our latest news.', 'Hey, guess what?', 'We tried to keep it secret and lasted eleven minutes. 😄', 'Close your eyes and picture this. ✨', 'Good days start with good news! ☀️', 'This one is for you, with all our love. ❤️', 'Oh no, yet another reason to leave the sofa.', 'The wait is over. Nothing will be the same.', 'Some things make us miss slower days.', 'Warm light, a quiet hum, and every detail in its place.', 'Here is something worth knowing.', 'After repeated trials, the evidence is conclusive. 🔬', 'We know that it has been a long week.'],
    subjects: ['Now at @: %.', '%: you heard it here first.', 'What is everyone at @ talking about? %.', '%. We have been looking forward to telling you.', 'One for your diary: %.'],
    details: ['We took our time over it, and we think that it shows.', 'It began with a question from one of you.', 'The whole team has had a hand in it.', 'It is even better with a friend, so bring one along.', 'We will show you more from behind the scenes this week.'],
    endings: ['Come and see for yourself.', 'Tell us what you think in the comments.', 'All the details are at the link in our bio.', 'Share this with someone who should know.', 'See you soon!'],
  },
  es: {
    name: 'Spanish',
    hint: /\b(el|los|las|nuestr[oa]s?|y|con|del|nuev[oa]|escribe)\b|[ñ¿¡]/gi,
    request: /^((escribe|crea|haz)\b.{0,40}?\b(sobre|para|anunciando)|anuncia) /i,
    moods: ['Nos complace compartir nuestra última novedad.', 'Oye, ¿a que no sabes qué?', 'Intentamos guardar el secreto y duramos once minutos. 😄', 'Cierra los ojos e imagínalo. ✨', '¡Los buenos días empiezan con buenas noticias! ☀️', 'Esto va por ti, con todo nuestro cariño. ❤️', 'Vaya, otra razón más para dejar el sofá.', 'Se acabó la espera. Nada volverá a ser igual.', 'Hay cosas que nos hacen añorar los días lentos.', 'Luz cálida, un murmullo tranquilo y cada detalle en su sitio.', 'Esto te conviene saberlo.', 'Tras repetidos ensayos, los datos son concluyentes. 🔬', 'Sabemos que ha sido una semana larga.'],
    subjects: ['Ahora en @: %.', '%: te lo contamos antes que a nadie.', '¿De qué se habla en @? %.', '%. Teníamos muchas ganas de contártelo.', 'Apunta en tu agenda: %.'],
    details: ['Le hemos dedicado tiempo, y creemos que se nota.', 'Todo empezó con una pregunta vuestra.', 'Todo el equipo ha puesto su parte.', 'En compañía es aún mejor, así que trae a alguien.', 'Esta semana te enseñamos cómo lo hicimos.'],
    endings: ['Ven a comprobarlo.', 'Cuéntanos qué te parece en los comentarios.', 'Todos los detalles, en el enlace de la bio.', 'Compártelo con quien deba saberlo.', '¡Hasta pronto!'],
  },
  de: {
    name: 'German',
    hint: /\b(der|die|das|unser\w*|und|mit|für|neue\w*|schreib\w*)\b|[äöüß]/gi,
    request: /^(bitte )?(schreib|erstell)\w* .{0,40}?(über|zu|für) /i,
    moods: ['Wir freuen uns, eine Neuigkeit bekannt zu geben.', 'Hey, rate mal!', 'Wir wollten es geheim halten und haben elf Minuten geschafft. 😄', 'Augen zu und vorstellen. ✨', 'Gute Tage beginnen mit guten Nachrichten! ☀️', 'Für euch, von ganzem Herzen. ❤️', 'Na toll, schon wieder ein Grund, das Sofa zu verlassen.', 'Das Warten hat ein Ende. Nichts bleibt, wie es war.', 'Manches erinnert uns an langsamere Tage.', 'Warmes Licht, leises Stimmengewirr, jedes Detail an seinem Platz.', 'Gut zu wissen.', 'Nach vielen Versuchsreihen ist der Befund eindeutig. 🔬', 'Wir wissen, die Woche war lang.'],
    subjects: ['Jetzt bei @: %.', '%: Hier erfahrt ihr es zuerst.', 'Das Thema des Tages bei @? %.', '%. Darauf haben wir uns lange gefreut.', 'Für euren Kalender: %.'],
    details: ['Wir haben uns Zeit dafür genommen, und das merkt man.', 'Angefangen hat alles mit einer Frage von euch.', 'Das ganze Team hat daran mitgewirkt.', 'Zu zweit ist es noch schöner, also bringt jemanden mit.', 'Diese Woche zeigen wir euch mehr hinter den Kulissen.'],
    endings: ['Kommt vorbei und überzeugt euch selbst.', 'Schreibt uns eure Meinung in die Kommentare.', 'Alles Weitere steht hinter dem Link im Profil.', 'Sagt es gern weiter.', 'Bis bald!'],
  },
  fr: {
    name: 'French',
    hint: /\b(le|les|notre|et|avec|pour|sur|des|nouve(au|lle))\b|[èùœ]/gi,
    request: /^((écri|rédig|cré)\S* .{0,40}?(sur|pour)|annonce) /i,
    moods: ['Nous avons le plaisir de vous annoncer une nouveauté.', 'Hé, devinez quoi ?', 'Nous voulions garder le secret, nous avons tenu onze minutes. 😄', 'Fermez les yeux et imaginez. ✨', 'Les belles journées commencent par de bonnes nouvelles ! ☀️', 'Pour vous, avec toute notre affection. ❤️', 'Zut, encore une raison de quitter le canapé.', 'L’attente est finie. Rien ne sera plus comme avant.', 'Certaines choses nous rappellent des jours plus lents.', 'Une lumière douce, un léger murmure, chaque détail à sa place.', 'Voici qui est bon à savoir.', 'Après de nombreux essais, les résultats sont formels. 🔬', 'Nous savons que la semaine a été longue.'],
    subjects: ['En ce moment chez @ : %.', '% : vous l’apprenez en premier.', 'Le sujet du jour chez @ ? %.', '%. Nous avions hâte de vous le dire.', 'À vos agendas : %.'],
    details: ['Nous avons pris notre temps, et cela se voit.', 'Tout est parti d’une de vos questions.', 'Toute l’équipe y a mis du sien.', 'C’est encore mieux à deux, alors venez accompagnés.', 'Nous vous montrons les coulisses cette semaine.'],
    endings: ['Venez voir par vous-mêmes.', 'Donnez-nous votre avis en commentaire.', 'Tous les détails via le lien en bio.', 'Faites passer le mot.', 'À très vite !'],
  },
  pt: {
    name: 'Portuguese',
    hint: /\b(os|noss[oa]s?|com|uma?|do|da|nov[oa]|escrev\w+)\b|[ãõ]/gi,
    request: /^(escrev|cri)\w+ .{0,40}?(sobre|para) /i,
    moods: ['Temos o prazer de anunciar uma novidade.', 'Olá, adivinha só!', 'Tentámos guardar segredo e aguentámos onze minutos. 😄', 'Fecha os olhos e imagina. ✨', 'Os bons dias começam com boas notícias! ☀️', 'Para ti, com todo o nosso carinho. ❤️', 'Que chatice, mais um motivo para sair do sofá.', 'A espera acabou. Nada será como antes.', 'Há coisas que nos dão saudades de dias mais lentos.', 'Luz quente, um murmúrio suave e cada detalhe no seu lugar.', 'Isto vale a pena saber.', 'Após repetidos ensaios, os dados são conclusivos. 🔬', 'Sabemos que a semana foi longa.'],
    subjects: ['Agora em @: %.', '%: soubeste primeiro aqui.', 'O assunto do dia em @? %.', '%. Mal podíamos esperar para contar.', 'Aponta na agenda: %.'],
    details: ['Demorámos o tempo necessário, e nota-se.', 'Tudo começou com uma pergunta vossa.', 'Toda a equipa deu uma ajuda.', 'Com companhia é ainda melhor, por isso traz alguém.', 'Esta semana mostramos os bastidores.'],
    endings: ['Vem ver com os teus olhos.', 'Diz-nos o que achas nos comentários.', 'Todos os detalhes no link da bio.', 'Partilha com quem deve saber.', 'Até breve!'],
  },
  ja: {
    name: 'Japanese',
    hint: /[\p{sc=Hiragana}\p{sc=Katakana}\p{sc=Han}]/gu,
    request: /(について|の投稿).{0,20}(書いて|作って).*$/,
    moods: ['謹んでお知らせいたします。', 'ねえ、聞いて！', '秘密にするつもりが、11分しか持ちませんでした😄', '目を閉じて、想像してみてください✨', 'いい一日は、いい知らせから☀️', 'いつもの皆さまへ、心を込めて❤️', '困りました。また出かける理由ができてしまいました。', 'ついに、この日が来ました。', 'ゆっくり流れていた日々を思い出します。', 'あたたかな光、静かなざわめき、すみずみまで丁寧に。', '知っておきたい豆知識です。', '実験を重ねた結果、結論が出ました🔬', '今週も本当におつかれさまです。'],
    subjects: ['@からのお知らせ：%。', 'いち早くお届けします。%。', '@でいま話題なのは、%。', '%。お伝えできる日を楽しみにしていました。', 'ぜひご予定に：%。'],
    details: ['時間をかけて準備しました。', 'きっかけは、お客さまのひと言でした。', 'スタッフ全員で取り組みました。', 'お友だちとご一緒にどうぞ。', '今週は舞台裏もご紹介します。'],
    endings: ['ぜひお越しください。', 'ご感想はコメントでお聞かせください。', '詳しくはプロフィールのリンクから。', 'シェアも大歓迎です。', 'お待ちしています！'],
  },
}
