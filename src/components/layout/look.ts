/** The look that Ionic draws in. Start-up settles it, so nothing has to wait for it or be redrawn. */
export const isIosLook = () => document.documentElement.getAttribute('mode') === 'ios'
