/** Files of their own: lists draw hundreds of thumbnails, and need neither the player nor the file system. */
export const loadVideoView = () => import('./QvVideo.vue')
export const loadDocumentView = () => import('./QvDocument.vue')
