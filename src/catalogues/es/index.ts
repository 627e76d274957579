import brands from '../web/es/brands.json'
import common from '../web/es/common.json'
import countries from '../web/es/countries.json'
import evolution from '../web/es/evolution.json'
import errors from '../mobile/es/errors.json'
import languages from '../web/es/languages.json'
import login from '../web/es/login.json'
import misc from '../mobile/es/misc.json'
import navigation from '../mobile/es/navigation.json'
import planner from '../web/es/planner.json'
import settings from '../mobile/es/settings.json'
import reports from '../web/es/reports.json'
import realtime from '../web/es/realtime.json'
import inbox from '../web/es/inbox.json'
import users from '../web/es/users.json'

export default {
  brands,
  common,
  countries,
  evolution,
  errors,
  languages,
  login,
  misc,
  navigation,
  planner,
  settings,
  reports,
  realtime,
  inbox,
  users,
}
