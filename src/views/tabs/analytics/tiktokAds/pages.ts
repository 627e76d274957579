export { default as Campaigns } from './Campaigns'
export { default as Performance } from './Performance'
export { default as Reach } from './Reach'
export { default as Results } from './Results'

export { default as CampaignsPerformance } from './campaigns/CampaignsPerformance'
export { default as CampaignsReach } from './campaigns/CampaignsReach'
export { default as CampaignsResults } from './campaigns/CampaignsResults'
