import { http, type HttpResponse, type RequestOptions } from '@/api/http'

/** Base of the repositories: one thin method per endpoint, which names its path and its raw type. */
export class Repository {
  protected get<T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.get(path, options)
  }

  protected delete<T>(path: string, options?: RequestOptions): Promise<HttpResponse<T>> {
    return http.delete(path, options)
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
}
