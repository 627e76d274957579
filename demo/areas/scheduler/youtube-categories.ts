/**
 * Gives the YouTube categories with their labels in one language. The position of a language in
 * this list is the column of its label in each row, so “de” at index 2 reads “Musik” for MUSIC. A
 * language can therefore be added only together with a label at the same position in every row.
 */
const languages = ['en', 'es', 'de', 'fr', 'pt', 'ja']

// prettier-ignore
const labels = {
  FILM_ANIMATION: ['Film & Animation', 'Cine y animación', 'Film & Animation', 'Films et animations', 'Filmes e animação', '映画とアニメ'],
  MUSIC: ['Music', 'Música', 'Musik', 'Musique', 'Música', '音楽'],
  PETS_ANIMALS: ['Pets & Animals', 'Animales', 'Tiere', 'Animaux', 'Animais', 'ペットと動物'],
  SPORTS: ['Sports', 'Deportes', 'Sport', 'Sport', 'Desporto', 'スポーツ'],
  TRAVEL_EVENTS: ['Travel & Events', 'Viajes y eventos', 'Reisen & Events', 'Voyages et événements', 'Viagens e eventos', '旅行とイベント'],
  PEOPLE_BLOGS: ['People & Blogs', 'Gente y blogs', 'Menschen & Blogs', 'People et blogs', 'Pessoas e blogs', 'ブログ'],
  ENTERTAINMENT: ['Entertainment', 'Entretenimiento', 'Unterhaltung', 'Divertissement', 'Entretenimento', 'エンターテイメント'],
  HOWTO_STYLE: ['Howto & Style', 'Consejos y estilo', 'Praktische Tipps & Styling', 'Vie pratique et style', 'Guias e estilo', 'ハウツーとスタイル'],
  EDUCATION: ['Education', 'Formación', 'Bildung', 'Éducation', 'Educação', '教育'],
}

/** In English where the language isn't known. */
export function youtubeCategories(language: string) {
  // An unknown language has index -1, which is raised to 0, the English column. Codes must match
  // exactly: “de-AT” isn't in the list and gets English.
  const column = Math.max(0, languages.indexOf(language))
  return Object.entries(labels).map(([key, row]) => ({ key, label: row[column] }))
}
