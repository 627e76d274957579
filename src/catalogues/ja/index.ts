import brands from '../web/ja/brands.json'
import common from '../web/ja/common.json'
import countries from '../web/ja/countries.json'
import evolution from '../web/ja/evolution.json'
import errors from '../mobile/ja/errors.json'
import languages from '../web/ja/languages.json'
import login from '../web/ja/login.json'
import misc from '../mobile/ja/misc.json'
import navigation from '../mobile/ja/navigation.json'
import planner from '../web/ja/planner.json'
import settings from '../mobile/ja/settings.json'
import reports from '../web/ja/reports.json'
import realtime from '../web/ja/realtime.json'
import inbox from '../web/ja/inbox.json'
import users from '../web/ja/users.json'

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
