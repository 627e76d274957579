/*
 * Sets up the Facebook Ads campaign list: which service call delivers the rows, which columns show
 * them, and how raw codes become readable labels. The settings come from a function handed to
 * campaignsPage, next to the page's name and its two text keys. Fixed measures are declared with
 * metric, while the counted types of action go through the local helper, which makes their columns
 * optional. Both label callbacks look up a translation and pass the raw code along as the
 * substitute.
 */
import { textOr } from '@/plugins/i18n'
import campaignRoutes from '@/router/routes/analytics/facebookAds/facebookAds.campaigns.routes'
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { campaignsPage } from '@/views/tabs/analytics/common/table/pages'

/** A type of action has its column only while a campaign counts it. */
const action = (key: string, labelKey: string) => metric(key, 'number', labelKey, { optional: true })

/**
 * The column labels are written out by hand because the key of a row's metric and the key of its
 * text don't always match: conversion is labelled by offsiteConversion, videoPlayActions by
 * videoTotalViews and purchases by purchase. Keep the first argument in step with the row data and
 * the second with the translations. Spent carries defaultOrderBy, so the date column doesn't set
 * the initial order here.
 */
export default campaignsPage(
  'Campaigns',
  'evolution.facebook.ads.campaigns.list.title',
  'evolution.facebook.ads.sections.campaigns',
  () => ({
    network: FACEBOOK_ADS,
    navItems: campaignRoutes,
    // A row without a text gets the empty string instead of undefined, so the word "undefined"
    // never ends up in the key. A text of REACH asks for the key ending in objectives.REACH and
    // offers REACH itself as the fallback.
    textLabelCallback: ({ text = '' }) => textOr(`evolution.facebook.ads.campaigns.objectives.${text}`, text),
    // The id alone decides the label; the metric it belongs to is ignored. An id of linkClicks
    // leads to the same text as the linkClicks column above.
    itemizedMetricLabelCallback: (_metric, id) =>
      textOr(`evolution.facebook.ads.campaigns.actions.${id}`, id),
    dataProvider: {
      handler: facebookAdsService.getCampaigns,
      columns: [
        field('date', 'date', 'evolution.tables.facebookAds.updated'),
        metric('impressions', 'number', 'evolution.tables.facebookAds.impressions'),
        metric('reach', 'number', 'evolution.tables.facebookAds.reach'),
        metric('clicks', 'number', 'evolution.tables.facebookAds.clicks'),
        metric('conversions', 'number', 'evolution.tables.facebookAds.conversions'),
        metric('results', 'number', 'evolution.tables.facebookAds.results'),
        metric('cpm', 'number', 'evolution.tables.facebookAds.CPM'),
        metric('cpc', 'number', 'evolution.tables.facebookAds.CPC'),
        metric('ctr', 'number', 'evolution.tables.facebookAds.CTR'),
        metric('conversionValue', 'number', 'evolution.tables.facebookAds.conversionValue'),
        metric('roas', 'number', 'evolution.tables.facebookAds.roas'),
        metric('spent', 'number', 'evolution.tables.facebookAds.spent', { defaultOrderBy: true }),
        action('landingPageViews', 'evolution.facebook.ads.campaigns.actions.landingPageViews'),
        action('linkClicks', 'evolution.facebook.ads.campaigns.actions.linkClicks'),
        action('conversion', 'evolution.facebook.ads.campaigns.actions.offsiteConversion'),
        action('pageInteractions', 'evolution.facebook.ads.campaigns.actions.pageInteractions'),
        action('postInteractions', 'evolution.facebook.ads.campaigns.actions.postInteractions'),
        action('postReactions', 'evolution.facebook.ads.campaigns.actions.postReactions'),
        action('postSave', 'evolution.facebook.ads.campaigns.actions.postSave'),
        action('videoViews', 'evolution.facebook.ads.campaigns.actions.videoViews'),
        action('thruPlays', 'evolution.facebook.ads.campaigns.actions.thruPlays'),
        action('videoPlayActions', 'evolution.facebook.ads.campaigns.actions.videoTotalViews'),
        action('photoViews', 'evolution.facebook.ads.campaigns.actions.photoViews'),
        action(
          'costPerEstimatedAdRecallers',
          'evolution.facebook.ads.campaigns.actions.costPerEstimatedAdRecallers',
        ),
        action('estimatedAdRecallers', 'evolution.facebook.ads.campaigns.actions.estimatedAdRecallers'),
        action('omniPurchase', 'evolution.facebook.ads.campaigns.actions.omniPurchase'),
        action('posts', 'evolution.facebook.ads.campaigns.actions.posts'),
        action('purchases', 'evolution.facebook.ads.campaigns.actions.purchase'),
        action('offsitePurchases', 'evolution.facebook.ads.campaigns.actions.offsitePurchases'),
        action('comments', 'evolution.facebook.ads.campaigns.actions.comments'),
        action('pageLikes', 'evolution.facebook.ads.campaigns.actions.pageLikes'),
        action('offsiteCustom', 'evolution.facebook.ads.campaigns.actions.offsiteCustom'),
      ],
    },
  }),
)
