import brands from '../web/fr/brands.json'
import common from '../web/fr/common.json'
import countries from '../web/fr/countries.json'
import evolution from '../web/fr/evolution.json'
import errors from '../mobile/fr/errors.json'
import languages from '../web/fr/languages.json'
import login from '../web/fr/login.json'
import misc from '../mobile/fr/misc.json'
import navigation from '../mobile/fr/navigation.json'
import planner from '../web/fr/planner.json'
import settings from '../mobile/fr/settings.json'
import reports from '../web/fr/reports.json'
import realtime from '../web/fr/realtime.json'
import inbox from '../web/fr/inbox.json'
import users from '../web/fr/users.json'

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
