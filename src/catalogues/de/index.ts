/*
 * Bundles the German texts of mobile and web, keyed by file name.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/de/*.json', { eager: true, import: 'default' }))
