/**
 * What the welcome pictures say. A caption is a title and its lines of text; the other words stand on the
 * drawn phone and are those of the app's own screens.
 *
 * @typedef {{ title: string, lines: string[] }} Caption
 * @typedef {object} SlideTexts
 * @property {Caption[]} captions one for each slide
 * @property {string} analytics
 * @property {string} followers
 * @property {string} impressions
 * @property {string} engagement
 * @property {string} planner
 * @property {string[]} posts titles of two scheduled posts
 * @property {string} inbox
 * @property {string[]} messages what four people wrote
 * @property {string} reply
 * @property {string} reports
 * @property {string} summary
 * @property {string} networks
 */

/** @type {Record<string, SlideTexts>} */
export const texts = {
  en: {
    captions: [
      {
        title: 'See what works',
        lines: ['Followers, reach and engagement', 'of all your networks at a glance.'],
      },
      { title: 'Plan every post', lines: ['Write once and publish everywhere', 'at the best time.'] },
      { title: 'Answer everyone', lines: ['Messages, comments and reviews', 'in a single inbox.'] },
      { title: 'Reports in one tap', lines: ['Share your results as PDF', 'or PowerPoint.'] },
      { title: 'Ready to start?', lines: ['Connect your networks', 'and get going.'] },
    ],
    analytics: 'Analytics',
    followers: 'Followers',
    impressions: 'Impressions',
    engagement: 'Engagement',
    planner: 'Planning',
    posts: ['Fresh from the oven', 'Live music on Friday'],
    inbox: 'Inbox',
    messages: [
      'Are you open on Sunday?',
      'Best coffee in town!',
      'Do you have oat milk?',
      'Lovely place, great staff',
    ],
    reply: 'Yes, from 9 to 6!',
    reports: 'Reports',
    summary: 'Summary',
    networks: 'Connected networks',
  },
  es: {
    captions: [
      {
        title: 'Descubre qué funciona',
        lines: ['Seguidores, alcance y engagement', 'de todas tus redes de un vistazo.'],
      },
      {
        title: 'Planifica cada post',
        lines: ['Escribe una vez y publica en todas', 'tus redes en el mejor momento.'],
      },
      { title: 'Responde a todos', lines: ['Mensajes, comentarios y reseñas', 'en un mismo lugar.'] },
      { title: 'Informes en un clic', lines: ['Comparte tus resultados en PDF', 'o PowerPoint.'] },
      { title: '¿Empezamos?', lines: ['Conecta tus redes', 'y ponte en marcha.'] },
    ],
    analytics: 'Analítica',
    followers: 'Seguidores',
    impressions: 'Impresiones',
    engagement: 'Engagement',
    planner: 'Planificación',
    posts: ['Recién horneado', 'Música en vivo el viernes'],
    inbox: 'Inbox',
    messages: ['¿Abrís el domingo?', '¡El mejor café!', '¿Tenéis leche de avena?', 'Un sitio encantador'],
    reply: '¡Sí, de 9 a 18 h!',
    reports: 'Informes',
    summary: 'Resumen',
    networks: 'Redes conectadas',
  },
  fr: {
    captions: [
      {
        title: 'Voyez ce qui marche',
        lines: ['Abonnés, portée et engagement', "de tous vos réseaux en un coup d'œil."],
      },
      { title: 'Planifiez vos posts', lines: ['Écrivez une fois, publiez partout', 'au meilleur moment.'] },
      {
        title: 'Répondez à tous',
        lines: ['Messages, commentaires et avis', 'dans une seule boîte de réception.'],
      },
      { title: 'Rapports en un clic', lines: ['Partagez vos résultats en PDF', 'ou PowerPoint.'] },
      { title: "C'est parti !", lines: ['Connectez vos réseaux', 'et lancez-vous.'] },
    ],
    analytics: 'Analyses',
    followers: 'Abonnés',
    impressions: 'Impressions',
    engagement: 'Engagement',
    planner: 'Planification',
    posts: ['Tout juste sorti du four', 'Concert ce vendredi'],
    inbox: 'Inbox',
    messages: ['Ouvert le dimanche ?', 'Le meilleur café !', "Du lait d'avoine ?", 'Un endroit charmant'],
    reply: 'Oui, de 9 h à 18 h !',
    reports: 'Rapports',
    summary: 'Summary',
    networks: 'Réseaux connectés',
  },
  pt: {
    captions: [
      {
        title: 'Veja o que funciona',
        lines: ['Seguidores, alcance e engajamento', 'de todas as suas redes em um só lugar.'],
      },
      {
        title: 'Planeje cada post',
        lines: ['Escreva uma vez e publique em todas', 'as redes no melhor horário.'],
      },
      {
        title: 'Responda a todos',
        lines: ['Mensagens, comentários e avaliações', 'em uma única caixa de entrada.'],
      },
      { title: 'Relatórios num toque', lines: ['Compartilhe seus resultados em PDF', 'ou PowerPoint.'] },
      { title: 'Vamos começar?', lines: ['Conecte suas redes', 'e mãos à obra.'] },
    ],
    analytics: 'Análise',
    followers: 'Seguidores',
    impressions: 'Impressões',
    engagement: 'Engajamento',
    planner: 'Planejamento',
    posts: ['Saindo do forno', 'Música ao vivo na sexta'],
    inbox: 'Inbox',
    messages: ['Vocês abrem no domingo?', 'O melhor café!', 'Tem leite de aveia?', 'Adorei o lugar!'],
    reply: 'Sim, das 9h às 18h!',
    reports: 'Relatórios',
    summary: 'Resumo',
    networks: 'Redes conectadas',
  },
  de: {
    captions: [
      {
        title: 'Sehen, was wirkt',
        lines: ['Follower, Reichweite und Engagement', 'aller Netzwerke auf einen Blick.'],
      },
      {
        title: 'Jeden Beitrag planen',
        lines: ['Einmal schreiben, überall zur besten', 'Zeit veröffentlichen.'],
      },
      {
        title: 'Allen antworten',
        lines: ['Nachrichten, Kommentare und', 'Bewertungen in einem Posteingang.'],
      },
      { title: 'Berichte im Nu', lines: ['Ergebnisse als PDF oder', 'PowerPoint teilen.'] },
      { title: 'Bereit?', lines: ['Netzwerke verbinden', 'und loslegen.'] },
    ],
    analytics: 'Analytik',
    followers: 'Follower',
    impressions: 'Impressionen',
    engagement: 'Engagement',
    planner: 'Planung',
    posts: ['Frisch aus dem Ofen', 'Livemusik am Freitag'],
    inbox: 'Inbox',
    messages: ['Habt ihr sonntags offen?', 'Der beste Kaffee!', 'Gibt es Hafermilch?', 'Ein wunderbarer Ort'],
    reply: 'Ja, von 9 bis 18 Uhr!',
    reports: 'Berichte',
    summary: 'Zusammenfassung',
    networks: 'Verbundene Netzwerke',
  },
  ja: {
    captions: [
      {
        title: '成果がひと目でわかる',
        lines: ['フォロワーもリーチも反応も、', 'すべてのネットワークをまとめて確認。'],
      },
      {
        title: '投稿をまとめて計画',
        lines: ['一度書くだけで、最適な時間に', 'すべてのネットワークへ公開。'],
      },
      { title: 'すべての声に返信', lines: ['メッセージ、コメント、レビューを', 'ひとつの受信トレイで。'] },
      { title: 'ワンタップでレポート', lines: ['結果をPDFやPowerPointで', 'かんたんに共有。'] },
      { title: 'さあ、始めましょう', lines: ['ネットワークを接続して、', '今すぐスタート。'] },
    ],
    analytics: '分析',
    followers: 'フォロワー',
    impressions: 'インプレッション',
    engagement: 'エンゲージメント',
    planner: 'プランニング',
    posts: ['パンが焼けました', '金曜日は生演奏'],
    inbox: '受信トレイ',
    messages: [
      '日曜日は営業していますか？',
      'コーヒーが最高！',
      'オーツミルクはありますか？',
      '素敵なお店でした',
    ],
    reply: 'はい、9時から18時です！',
    reports: 'レポート',
    summary: '要約',
    networks: '接続ネットワーク',
  },
}
