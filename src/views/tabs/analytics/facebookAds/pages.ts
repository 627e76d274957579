export { default as Campaigns } from './Campaigns'
export { default as Performance } from './Performance'
export { default as Reach } from './Reach'
export { default as Results } from './Results'
