import type { HttpResponse, RequestOptions } from '@/api/http'
import { Repository } from '@/api/Repository'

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
