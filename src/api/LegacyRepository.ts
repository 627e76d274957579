import type { HttpResponse, RequestOptions } from '@/api/http'
import { Repository } from '@/api/Repository'

/** A field without a value is left out: the form would send the word "undefined". */
export function formOf(fields: Record<string, string | File | undefined>) {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, value)
  return form
}

export class LegacyRepository extends Repository {
  /** The older API takes its forms as multipart ones and wants its cookies with them. */
  protected postForm<T>(path: string, form: FormData, options?: RequestOptions): Promise<HttpResponse<T>> {
    return this.post(path, form, {
      withCredentials: true,
      headers: { 'Content-Type': 'multipart/form-data' },
      ...options,
    })
  }
}
