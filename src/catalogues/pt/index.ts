/*
 * Puts the Portuguese texts of mobile and web into one record by namespace.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/pt/*.json', { eager: true, import: 'default' }))
