/*
 * Keeps an editable copy of the current brand's notification settings and writes it back. Whatever
 * arrives in the stored settings refills the copy, split into the user's own entries and the
 * team's. Saving and testing share one path: the edits are captured, merged into freshly read
 * settings and sent, and the answer becomes the stored settings, which fills the copy again.
 */
import { computed, reactive, ref, watch } from 'vue'
import { t } from '@/plugins/i18n'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import type { NotificationEmail, UserDevice } from '@/services/scheduler/models'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { cancelButton, openAlert, openToast } from '@/utils/overlays/dialogs'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'
import { useLoader } from '@/utils/ui/useLoader'
import { isValidEmail } from '@/utils/validation/checks'
import { merge, tidy } from './merge'

export const AVAILABLE_NOTIFICATION_TYPES = ['mail', 'device'] as const

export const text = (key: string) => t(`planner.planner.presets.global.notifications.${key}`)

/** Where the reminders of manual publication go. Edits stay on the screen until they are saved or tested. */
export function useNotifications() {
  const account = statusManager.getCurrentAccount()
  const brand = statusManager.getCurrentBrand()
  const { data: stored, loading, failed, reload } = useLoader(() => schedulerService.getNotificationsConfig())

  const chosenTab = ref<'config' | 'team'>('config')
  const isOwner = computed(() => hasPermissions(Permission.BrandOwner))
  // Without the owner's permission this is 'config' whatever was chosen, so the team's branch of a
  // save can't be reached by a leftover choice.
  const tab = computed(() => (isOwner.value ? chosenTab.value : 'config'))

  const edits = reactive({
    method: 'mail' as (typeof AVAILABLE_NOTIFICATION_TYPES)[number],
    emails: [] as NotificationEmail[],
    emailsTeam: [] as NotificationEmail[],
    emailsChecks: new Map<string, boolean>(),
    devices: [] as UserDevice[],
    devicesTeam: [] as UserDevice[],
  })

  // The service may send either id as a text.
  const isOwn = ({ userId }: { userId: number }) => Number(userId) === Number(account.value.id)

  // A text, so that two lists are compared by content. Order counts, and it holds because
  // filtering and copying keep the entries in the order in which they were stored.
  const teamOf = ({ emailList, deviceList }: ReturnType<typeof tidy>) =>
    JSON.stringify([...emailList, ...deviceList].filter(entry => !isOwn(entry)))

  // Runs after a load and after a write, and replaces all lists, so edits not yet sent are lost at
  // that point.
  watch(stored, config => {
    const { notificationType, emailList, deviceList } = tidy(config)
    // Copies, because a device's status is edited in place: the stored record must keep the old
    // status for the merge to notice a difference.
    const devices = deviceList.map(device => ({ ...device }))
    edits.emails = emailList.filter(isOwn)
    edits.emailsTeam = emailList.filter(email => !isOwn(email))
    // Kept by address, so team members who share one are switched together. Each starts switched
    // on, and an address switched off is left out when the edits are taken.
    edits.emailsChecks = new Map(emailList.map(({ mail }) => [mail, true]))
    edits.devices = devices.filter(isOwn)
    edits.devicesTeam = devices.filter(device => !isOwn(device))
    // Without settings the lists are emptied but the method stays, where tidy alone would turn it
    // to 'mail'.
    if (config) edits.method = notificationType
  })

  // Merges three states: what was loaded, what the user made of it and what the service holds now.
  // An address that a colleague has added since is missing from the first two and so is kept,
  // while one that the user deleted is in the first and is dropped.
  const write = useCoveredOperation(
    async ({ visit, before, edited, team, test }: ReturnType<typeof takeEdits> & { test: boolean }) => {
      const present = await schedulerService.getNotificationsConfig(visit.brandId)
      const { notificationType, emailList, deviceList } = merge(before, edited, tidy(present))
      const send = (isSent: (entry: { userId: number }) => boolean, isTest: boolean) => {
        // Stands inside so that it runs before each sending: a second one starts only after the
        // first has been answered.
        visit.check()
        return schedulerService.processNotificationsConfig(
          { notificationType, emailList: emailList.filter(isSent), deviceList: deviceList.filter(isSent) },
          isTest,
          visit.brandId,
        )
      }
      // What the owner has switched for the team counts from the other tab, too. A test from there is for the owner alone.
      if (!team && teamOf(edited) !== teamOf(before)) await send(() => true, false)
      const answer = await send(entry => team || isOwn(entry), test)
      // The user may have moved to another brand meanwhile, and this answer would then fill that
      // brand's form.
      if (visit.isInBrand()) stored.value = answer
      return test
    },
    { onSuccess: test => void openToast(test ? text('testDone') : t('common.status.success'), 'success') },
  )

  /** As they are at the tap: a change of the brand empties the lists, and Retry may come after it. */
  const takeEdits = () => ({
    visit: new Visit(),
    before: tidy(stored.value),
    edited: {
      notificationType: edits.method,
      emailList: [...edits.emails, ...edits.emailsTeam.filter(({ mail }) => edits.emailsChecks.get(mail))],
      deviceList: [...edits.devices, ...edits.devicesTeam].map(device => ({ ...device })),
    },
    team: tab.value === 'team',
  })

  // The edits are taken before anything is awaited, so later typing doesn't change what is sent.
  const processNotificationsConfig = (test: boolean) => void write({ ...takeEdits(), test })

  // The entry carries the user's own id and therefore counts as theirs, not the team's, when the
  // settings come back.
  function addEmail(mail: string) {
    edits.emails.push({
      userId: account.value.id,
      blogId: brand.value.id,
      mail,
      username: account.value.username,
    })
  }

  function openAlertAddEmail() {
    // Returning false keeps an Ionic alert open, so a mistyped address can be corrected. After a
    // valid one nothing is returned and it closes.
    const add = ({ email }: { email: string }) => {
      // A phone's keyboard leaves a blank after the address that it suggests.
      const mail = email.trim()
      if (!isValidEmail(mail)) return false
      addEmail(mail)
    }
    void openAlert(
      text('newEmail.title'),
      text('newEmail.message'),
      '',
      [
        { text: t('common.actions.close'), role: 'cancel' },
        { text: t('common.actions.add'), handler: add },
      ],
      true,
      [
        {
          name: 'email',
          placeholder: text('emailPlaceholder'),
          attributes: { inputmode: 'email', autocapitalize: 'off' },
        },
      ],
    )
  }

  function deleteEmail({ mail }: NotificationEmail) {
    // Goes by address, so entries of the user that repeat it disappear together. The team's list
    // is left alone.
    edits.emails = edits.emails.filter(email => email.mail !== mail)
  }

  // Counts the user's own entries for the chosen method alone: with 'mail', two devices and no
  // address make this false.
  const hasRecipients = computed(() => (edits.method === 'mail' ? edits.emails : edits.devices).length > 0)
  const ready = computed(() => Boolean(stored.value) && !loading.value)

  // Saving by mail is possible with an empty list, because accepting the question adds the
  // account's address first, if there is one. With 'device' there is no such way out, so canSave
  // asks for a device.
  function onClickSave() {
    if (hasRecipients.value) return processNotificationsConfig(false)
    const accept = () => {
      if (account.value.email) addEmail(account.value.email)
      processNotificationsConfig(false)
    }
    void openAlert(text('emails'), '', text('oneEmailMin'), [
      cancelButton(),
      { text: t('common.actions.accept'), handler: accept },
    ])
  }

  function sendTestNotification() {
    // The edits are taken when Send is tapped, not when the question opens.
    const send = { text: t('common.actions.send'), handler: () => processNotificationsConfig(true) }
    void openAlert(text('title'), '', text('testDescription'), [cancelButton(), send], false)
  }

  return {
    stored,
    loading,
    failed,
    reload,
    isOwner,
    chosenTab,
    tab,
    edits,
    canSave: computed(() => ready.value && (edits.method === 'mail' || hasRecipients.value)),
    canTest: computed(() => ready.value && hasRecipients.value),
    openAlertAddEmail,
    deleteEmail,
    onClickSave,
    sendTestNotification,
  }
}
