/*
 * Collects the Japanese files of mobile and web under their bare names.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/ja/*.json', { eager: true, import: 'default' }))
