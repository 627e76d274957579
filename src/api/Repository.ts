import { nextTick } from 'vue'
import { http, type HttpResponse, type RequestOptions } from '@/api/http'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'

interface StreamOptions {
  params?: Record<string, unknown>
  headers?: Record<string, string>
}

/** Base of the repositories: one thin method per endpoint, which names its path and its raw type. */
export class Repository {
  protected get<T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.get(path, options)
  }

  protected delete<T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.delete(path, options)
  }

  protected head<T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.head(path, options)
  }

  protected post<T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.post(path, body, options)
  }

  protected put<T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.put(path, body, options)
  }

  protected patch<T>(path: string, body?: unknown, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.patch(path, body, options)
  }

  /**
   * The platform's own answer, for bodies read as a stream. Nothing of the client applies: no time limit, no log,
   * and the caller looks at the status itself.
   */
  protected async getStream(path: string, { params, headers }: StreamOptions = {}): Promise<Response> {
    // A brand that was chosen just now reaches the store with Vue's next run of watchers.
    await nextTick()
    const [authData, blogId] = await Promise.all([stgAuthData.getReadable(), stgBlogId.getReadable()])
    if (!authData) throw new Error('Nobody is signed in')
    const query = new URLSearchParams()
    for (const [name, value] of Object.entries({ userId: authData.userId, blogId, ...params })) {
      if (value != null) query.append(name, String(value))
    }
    return fetch(`${http.baseUrl}${path}?${query}`, {
      headers: { 'X-QV-Auth': authData.userToken, ...headers },
    })
  }
}
