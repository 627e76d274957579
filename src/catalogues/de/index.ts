import brands from '../web/de/brands.json'
import common from '../web/de/common.json'
import countries from '../web/de/countries.json'
import evolution from '../web/de/evolution.json'
import errors from '../mobile/de/errors.json'
import languages from '../web/de/languages.json'
import login from '../web/de/login.json'
import misc from '../mobile/de/misc.json'
import navigation from '../mobile/de/navigation.json'
import planner from '../web/de/planner.json'
import settings from '../mobile/de/settings.json'
import reports from '../web/de/reports.json'
import realtime from '../web/de/realtime.json'
import inbox from '../web/de/inbox.json'
import users from '../web/de/users.json'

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
