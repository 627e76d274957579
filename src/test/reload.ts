/** Whether a browser would ask before it loads the page anew. */
export const isAskedBeforeReload = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }))
