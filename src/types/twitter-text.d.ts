declare module 'twitter-text' {
  interface UrlEntity {
    url: string
    /** Start, and the offset after the last character. */
    indices: [start: number, end: number]
  }

  // The package builds its named exports in a way that bundlers can't see.
  const twitterText: {
    extractUrlsWithIndices(text: string, options?: { extractUrlsWithoutProtocol: boolean }): UrlEntity[]
    extractMentions(text: string): string[]
    extractHashtags(text: string): string[]
    parseTweet(text: string): { weightedLength: number }
  }
  export default twitterText
}
