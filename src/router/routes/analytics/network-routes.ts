import type { Component } from 'vue'
import type { RouteMeta, RouteRecord } from '@/router/records'
import type { Network } from '@/services/settings/brand/models'

/** Fetches one page; `preload` fetches the file that holds it, and is the same function for all pages in there. */
export type LazyPage = (() => Promise<Component>) & { preload: () => Promise<unknown> }

/** A page that a detail modal lists, and pushes onto its own stack. */
export type DetailRecord = RouteRecord & { component: Component }

/** A network's pages lie in one file, which exports each by its name and comes when one of them is wanted. */
export const pagesOf =
  <Pages extends Record<keyof Pages, Component>>(preload: () => Promise<Pages>) =>
  (name: keyof Pages): LazyPage =>
    Object.assign(async () => (await preload())[name], { preload })

const navigationPage = () => import('@/views/tabs/analytics/AnalyticsNavigation.vue')

type ListedRow = [segment: string, page: LazyPage, titleKey: string, meta?: RouteMeta]

/** A list of pages with the given props, and the pages in the order of that list. */
export function listedRoutes(routeKey: string, rows: ListedRow[], rootProps: object): RouteRecord[] {
  const path = `analytics/${routeKey}`
  return [
    { path, component: navigationPage, props: { routeKey, ...rootProps }, meta: { ignore: true } },
    ...rows.map(([segment, component, titleKey, meta]) => ({
      path: `${path}/${segment}`,
      component,
      meta: { titleKey, preload: component.preload, ...meta },
    })),
  ]
}

export const networkRoutes = (
  network: Network,
  rows: ListedRow[],
  rootProps?: { emptyNavMessageKey: string },
) => listedRoutes(network.key, rows, { title: network.name, network, ...rootProps })

export const detailRoutes = (rows: [page: Component, titleKey: string, meta?: RouteMeta][]): DetailRecord[] =>
  rows.map(([component, titleKey, meta]) => ({ path: '', component, meta: { titleKey, ...meta } }))
