import brands from '../web/en/brands.json'
import common from '../web/en/common.json'
import countries from '../web/en/countries.json'
import evolution from '../web/en/evolution.json'
import errors from '../mobile/en/errors.json'
import languages from '../web/en/languages.json'
import login from '../web/en/login.json'
import misc from '../mobile/en/misc.json'
import navigation from '../mobile/en/navigation.json'
import planner from '../web/en/planner.json'
import settings from '../mobile/en/settings.json'
import reports from '../web/en/reports.json'
import realtime from '../web/en/realtime.json'
import inbox from '../web/en/inbox.json'
import users from '../web/en/users.json'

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
