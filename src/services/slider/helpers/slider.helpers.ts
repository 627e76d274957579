export const WELCOME_SLIDER_TOTAL_SLIDES = 5
/** Only ever raised: a higher number shows the slides once more to everybody. */
export const WELCOME_SLIDER_VERSION = 2
