export * as BrandHelper from './brand.helpers'
export * as NetworkHelper from './network.helpers'
