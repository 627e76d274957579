import type { RouteRecord } from '@/router/records'

export default [] as RouteRecord[]
