import brands from '../web/pt/brands.json'
import common from '../web/pt/common.json'
import countries from '../web/pt/countries.json'
import evolution from '../web/pt/evolution.json'
import errors from '../mobile/pt/errors.json'
import languages from '../web/pt/languages.json'
import login from '../web/pt/login.json'
import misc from '../mobile/pt/misc.json'
import navigation from '../mobile/pt/navigation.json'
import planner from '../web/pt/planner.json'
import settings from '../mobile/pt/settings.json'
import reports from '../web/pt/reports.json'
import realtime from '../web/pt/realtime.json'
import inbox from '../web/pt/inbox.json'
import users from '../web/pt/users.json'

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
