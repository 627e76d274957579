import { computed, type MaybeRefOrGetter, shallowRef, toValue } from 'vue'
import { t } from '@/plugins/i18n'
import { connectionKeyOf } from '@/services/connections/BaseConnectionsService'
import { showConnectionFailed } from '@/services/connections/connection-alerts'
import { ConnectionAttempt, connectionsRestingOn } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import { iosTrackingService } from '@/services/connections/IosTrackingService'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, ConnectionKind, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { isChoosing } from './browser-accounts'
import { reportClicked } from './connector-events'

interface Connector {
  network: Network
  /** Facebook and TikTok have a row for each kind of account. */
  kind?: ConnectionKind
  /** The last part of the keys of the texts that name what is connected. Without it the kind is taken. */
  label?: string
  /** Gives the last part for an account that is connected, where that differs. */
  connectedLabel?: (kind?: ConnectionKind) => string
  /** The row looks as if nothing were connected, so that a tap grants the access anew. */
  refresh?: boolean
  /** Taps on this row send no customer-data event. */
  untracked?: boolean
  /** Is asked at each tap, and tells the user why when it answers false. */
  allows?: () => boolean
  /** With the answer true it's called a second time, as the follow-up, with the brand as it is by then. */
  connect: (attempt: ConnectionAttempt, isFollowUp: boolean) => Promise<boolean | void>
}

/** An entry of the brand list names the networks, but neither their kinds nor their accounts. */
const isFull = (brand: Brand) => !!brand.authorizations

async function confirmDisconnection(brand: Brand, network: Network) {
  // The first is the row's own connection, the others go with it.
  const [, ...others] = connectionsRestingOn(brand, network)
  const { role } = await openAlert(
    t('brands.networks.disconnect'),
    '',
    [
      t('brands.networks.confirmDisconnection', { network: network.name }),
      ...others.flatMap(other => [
        '',
        other.network === INSTAGRAM
          ? t('brands.networks.confirmDisconnectionFacebookTip')
          : t('misc.settings.brand.groupGoesToo', { group: other.accountName }),
      ]),
    ],
    [cancelButton(), { text: t('brands.networks.disconnect'), role: 'destructive' }],
  )
  return role === 'destructive'
}

/** What every row does on a tap. Gives the properties of its `QvConnector`. */
export function useConnector(connector: MaybeRefOrGetter<Connector>) {
  const brand = statusManager.getCurrentBrand()
  const held = computed(() => getBrandConnection(brand.value, toValue(connector).network))
  const connection = computed(() => (toValue(connector).refresh ? undefined : held.value))
  const latest = shallowRef<ConnectionAttempt>()

  async function connectOrDisconnect() {
    const { network, untracked, connect } = toValue(connector)
    let attempt = new ConnectionAttempt()
    latest.value = attempt
    if (connection.value) {
      if (!untracked) reportClicked(network, 'Disconnect')
      if (!(await confirmDisconnection(attempt.brand, network))) return
      // Another window may have removed it since, or have connected something that would go, too.
      await connectionsService.reloadBrand(attempt)
      if (!attempt.isInBrand() || !connection.value) return
      if (attempt.isOvertaken(network) && !(await confirmDisconnection(brand.value, network))) return
      await connectionsService.disconnectProvider(attempt, connectionKeyOf(network, connection.value.kind))
      return
    }
    for (const isFollowUp of [false, true]) {
      if (!untracked) reportClicked(network, 'Connect')
      // On iOS this asks the user once. Whatever the answer is, the connection goes on: the networks' own logins heed it.
      await iosTrackingService.isTrackingAuthorized()
      if (!attempt.isInBrand() || !(await connect(attempt, isFollowUp)) || !attempt.isInBrand()) return
      attempt = new ConnectionAttempt()
    }
  }

  const { run, running } = useOperation(connectOrDisconnect, {
    onError: error => void showConnectionFailed(error),
  })
  const isReloading = () => !!latest.value?.isReloading.value && latest.value.isInBrand()
  const loading = computed(
    () => running.value || isReloading() || isChoosing(brand.value, toValue(connector).network),
  )

  function clickConnection() {
    if (loading.value || !isFull(brand.value) || !hasPermissions(Permission.UpdateConnections)) return
    if (toValue(connector).allows?.() ?? true) void run()
  }

  return computed(() => {
    const { network, kind, label = kind ?? 'account', connectedLabel } = toValue(connector)
    const heldKind = connection.value?.kind
    return {
      network,
      connection: connection.value,
      hidden: !!kind && !!heldKind && heldKind !== kind,
      line: connection.value
        ? t(`misc.settings.brand.connected.${connectedLabel?.(heldKind) ?? label}`)
        : t(`misc.settings.brand.connect.${label}`),
      loading: loading.value,
      onTap: clickConnection,
    }
  })
}
