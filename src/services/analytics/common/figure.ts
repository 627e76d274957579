/** The service writes some of its figures as text. What isn't a finite number counts as missing. */
export function toFigure(value: unknown): number | undefined {
  const figure = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof figure === 'number' && Number.isFinite(figure) ? figure : undefined
}
