/**
 * The paths of the icons for Instagram's kinds of post.
 */
export const INSTAGRAM_POST_TYPE_ICONS = {
  POST: '/instagram-post.svg',
  REEL: '/instagram-reel.svg',
  STORY: '/instagram-story.svg',
}
