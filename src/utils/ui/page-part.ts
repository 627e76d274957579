import { type AsyncComponentLoader, defineAsyncComponent } from 'vue'

/** In milliseconds. */
const PAUSE = 1000

/**
 * For a part of a page that comes after the rest. Ionic keeps the page mounted, so nothing else would ask again for a
 * file that failed to come, and the place would stay empty until the app starts anew.
 */
export const definePagePart = (loader: AsyncComponentLoader) =>
  defineAsyncComponent({
    loader,
    onError: (_error, retry, _fail, attempts) => setTimeout(retry, attempts * PAUSE),
  })
