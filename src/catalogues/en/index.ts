/*
 * Merges the English files of both folders; a name in both keeps one.
 */
import { byNamespace } from '../namespaces'

export default byNamespace(import.meta.glob('../{mobile,web}/en/*.json', { eager: true, import: 'default' }))
