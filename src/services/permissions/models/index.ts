/**
 * Names what a user may do with a brand and what a plan may include, and ties the former to the
 * actions of a role. `getMappedPermissions` walks the values of `Permission` and asks the action
 * table about each one, then cuts the result down to the read-only set where needed. The order of
 * the members matters, because it sets the order of the keys in that result. Administration,
 * ownership, deleting a brand and the support chat have no entry in the table, so no role action
 * can grant them.
 */
export enum Permission {
  Admin = 'ADMIN',
  BrandOwner = 'BRAND_OWNER',
  ViewAnalytics = 'VIEW_ANALYTICS',
  ViewPosts = 'VIEW_POSTS',
  ViewAds = 'VIEW_ADS',
  ViewBioboards = 'VIEW_BIOBOARDS',
  ViewInbox = 'VIEW_INBOX',
  ViewHashtagTracker = 'VIEW_HASHTAG_TRACKER',
  ViewSupportChat = 'VIEW_SUPPORT_CHAT',
  DownloadAnalitycs = 'DOWNLOAD_ANALYTICS',
  DeleteBrand = 'DELETE_BRAND',
  PublishPosts = 'PUBLISH_POSTS',
  SchedulePosts = 'SCHEDULE_POSTS',
  ApprovePosts = 'APPROVE_POSTS',
  UpdateReportTemplates = 'UPDATE_REPORT_TEMPLATES',
  UpdatePosts = 'UPDATE_POSTS',
  UpdateRotaqueues = 'UPDATE_ROTAQUEUES',
  UpdateReports = 'UPDATE_REPORTS',
  UpdateHashtagTracker = 'UPDATE_HASHTAG_TRACKER',
  UpdateConnections = 'UPDATE_CONNECTIONS',
  UpdateBrand = 'UPDATE_BRAND',
  UpdateCollaborators = 'UPDATE_COLLABORATORS',
  UpdateAds = 'UPDATE_ADS',
  UpdateBioboards = 'UPDATE_BIOBOARDS',
  UpdateInbox = 'UPDATE_INBOX',
}

/**
 * Checked against the plan, not against the user's role. Some values differ from their member's
 * name, as `SHARE_BRANDS` does for `UseCollaborators`, so look at the value before searching for
 * it elsewhere.
 */
export enum PlanPermission {
  AddBrand = 'ADD_BRAND',
  AddCompetitor = 'ADD_COMPETITOR',
  AddBioboard = 'ADD_BIOBOARD',
  AddPost = 'ADD_POST',
  DeleteCompetitors = 'DELETE_COMPETITORS',
  DownloadAnalitycs = 'DOWNLOAD_ANALYTICS',
  ViewAdvancedAnalytics = 'VIEW_ADVANCED_ANALYTICS',
  UseAI = 'USE_AI',
  UseApi = 'API',
  UseBioboardsAdvanced = 'USE_BIOBOARDS_ADVANCED',
  UseCollaborators = 'SHARE_BRANDS',
  UseHistoryDataDays = 'HISTORY_DATA_DAYS',
  UseLinkedin = 'USE_LINKEDIN',
  UseLookerStudio = 'LOOKER_STUDIO',
  UseReports = 'REPORTS',
  UseReportTemplates = 'REPORT_TEMPLATES',
  UseWhiteLabel = 'WHITE_LABEL',
  UsePostApprovals = 'POST_APPROVALS',
}

/** Every permission on one brand, granted or not. */
export type BrandPermissions = Record<Permission, boolean>

/**
 * What a plan's limit is compared with. `network` picks the limit for competitors: at 3 for
 * Instagram, a usage of 2 still allows another and 3 doesn't. For `UseHistoryDataDays` the usage
 * is no count but the start of the period, in milliseconds.
 */
export interface PlanUsage {
  network?: string
  currentUsage?: number
}

/** What a role on a brand must allow, by the service's names: any one of the actions grants the permission. */
export const PERMISSION_BRAND_ACTIONS_MAPPER: Partial<Record<Permission, readonly string[]>> = {
  [Permission.ViewAnalytics]: ['viewAnalytics', 'fullAccessReports'],
  [Permission.ViewPosts]: [
    'viewPlanner',
    'fullAccessPlanner',
    'schedulePosts',
    'publishPosts',
    'approvePosts',
  ],
  [Permission.ViewAds]: ['viewAds', 'fullAccessAds'],
  [Permission.ViewBioboards]: ['viewBioboards', 'fullAccessBioboards'],
  [Permission.ViewInbox]: ['fullAccessInbox', 'viewInbox'],
  [Permission.ViewHashtagTracker]: ['viewAnalytics', 'fullAccessHashtagTracker', 'fullAccessReports'],
  [Permission.DownloadAnalitycs]: ['fullAccessReports'],
  [Permission.PublishPosts]: ['fullAccessPlanner', 'publishPosts'],
  [Permission.SchedulePosts]: ['fullAccessPlanner', 'schedulePosts'],
  [Permission.ApprovePosts]: ['fullAccessPlanner', 'approvePosts'],
  [Permission.UpdateReportTemplates]: ['fullAccessReports'],
  [Permission.UpdatePosts]: ['fullAccessPlanner', 'schedulePosts', 'publishPosts'],
  [Permission.UpdateRotaqueues]: ['fullAccessPlanner', 'publishPosts'],
  [Permission.UpdateReports]: ['fullAccessReports'],
  [Permission.UpdateHashtagTracker]: ['fullAccessHashtagTracker'],
  [Permission.UpdateConnections]: ['editBrand'],
  [Permission.UpdateBrand]: ['editBrand'],
  [Permission.UpdateCollaborators]: ['editBrand'],
  [Permission.UpdateAds]: ['fullAccessAds'],
  [Permission.UpdateBioboards]: ['fullAccessBioboards'],
  [Permission.UpdateInbox]: ['fullAccessInbox'],
}

/** What remains on a brand that a white-label user may only read. */
export const READ_ONLY_PERMISSIONS: ReadonlySet<Permission> = new Set([
  Permission.ViewAds,
  Permission.ViewAnalytics,
  Permission.ViewPosts,
  Permission.ViewHashtagTracker,
  Permission.ViewInbox,
  Permission.ViewBioboards,
  Permission.ViewSupportChat,
  Permission.UpdateReportTemplates,
  Permission.UpdateReports,
  Permission.DownloadAnalitycs,
])
