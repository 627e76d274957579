/*
 * Sets up the table of individual Twitch subscribers, with avatars as row images and
 * SubscribersListModal as the root component of the modal.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import SubscribersListModal from '@/views/tabs/analytics/twitch/SubscribersListModal.vue'

/**
 * The subscription column is of type 'i18nKey', so its values are meant as translation keys and
 * not as text to show directly. It also sets reverseOrderBy, while the date holds the default
 * order.
 */
export default postsPage(
  'SubscribersList',
  'evolution.twitch.stats.subscribers.list.title',
  'evolution.twitch.sections.subscriptions',
  () => ({
    network: TWITCH,
    dateFormat: 'medium',
    imageComponent: 'avatar',
    modalRootComponent: SubscribersListModal,
    dataProvider: {
      handler: twitchService.getSubscribers,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('subscription', 'i18nKey', 'evolution.tables.twitch.subscription', { reverseOrderBy: true }),
        metric('gift', 'boolean', 'evolution.tables.twitch.gift'),
      ],
    },
  }),
)
