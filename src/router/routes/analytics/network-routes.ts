import type { Component } from 'vue'
import type { RouteMeta, RouteRecord } from '@/router/records'
import type { Network } from '@/services/settings/brand/models'

/** Fetches one page; `preload` fetches the file that holds it, and is the same function for all pages in there. */
export type LazyPage = (() => Promise<Component>) & { preload: () => Promise<unknown> }

/** A page that a detail modal lists, and pushes onto its own stack. */
export type DetailRecord = RouteRecord & { component: LazyPage }

type PageRow = [page: LazyPage, titleKey: string, meta?: RouteMeta]

/** A network's pages lie in one file, which exports each by its name: a route table imports none of them. */
export const pagesOf =
  <Pages extends Record<keyof Pages, Component>>(preload: () => Promise<Pages>) =>
  (name: keyof Pages): LazyPage =>
    Object.assign(async () => (await preload())[name], { preload })

const navigationPage = () => import('@/views/tabs/analytics/AnalyticsNavigation.vue')

const recordOf = (path: string, [component, titleKey, meta]: PageRow) => ({
  path,
  component,
  meta: { titleKey, preload: component.preload, ...meta },
})

/** The list of a network's pages, and the pages in the order of that list. */
export function networkRoutes(
  network: Network,
  rows: [segment: string, ...PageRow][],
  rootProps?: { emptyNavMessageKey: string },
): RouteRecord[] {
  const path = `analytics/${network.key}`
  const props = { title: network.name, routeKey: network.key, network, ...rootProps }
  return [
    { path, component: navigationPage, props, meta: { ignore: true } },
    ...rows.map(([segment, ...page]) => recordOf(`${path}/${segment}`, page)),
  ]
}

export const detailRoutes = (rows: PageRow[]): DetailRecord[] => rows.map(row => recordOf('', row))
