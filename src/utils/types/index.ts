/** Tells a type by a property that only it has. A null property counts as there. */
export const isOfType = <T>(value: unknown, property: keyof T): value is T =>
  value != null && (value as T)[property] !== undefined
