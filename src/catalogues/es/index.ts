/*
 * Loads the Spanish texts at once, so no caller waits for them.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/es/*.json', { eager: true, import: 'default' }))
