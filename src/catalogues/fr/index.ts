/*
 * Spells out the French path, since Vite's glob takes just literals.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/fr/*.json', { eager: true, import: 'default' }))
