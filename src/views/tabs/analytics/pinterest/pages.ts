export { default as Engagement } from './Engagement'
export { default as Impressions } from './Impressions'
export { default as Interactions } from './Interactions'
export { default as Pins } from './Pins'
