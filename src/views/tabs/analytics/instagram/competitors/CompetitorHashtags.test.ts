/*
 * Mounts the competitor's hashtag table against a planned answer from the demo service, then
 * checks the order of the rows on screen and the query that was sent.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { createApp, h } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useDemoService } from '@/test/service'
import CompetitorHashtags from './CompetitorHashtags'

const service = useDemoService()

it("lists the competitor's hashtags, the most used first", async () => {
  await service.signIn('marta')
  statusManager.setCurrentBrand(aBrand())
  const PATH = 'api/stats/instagram/hashtags'
  // The smaller count comes first here, so #madrid (5) ahead of #brunch (2) cannot simply be the
  // order of the answer.
  const body = [
    { hashtag: '#brunch', count: 2, posts: [] },
    { hashtag: '#madrid', count: 5, posts: [] },
  ]
  await service.planAnswer({ path: PATH, status: 200, body })

  const host = document.createElement('div')
  const app = createApp(() => h(CompetitorHashtags, { data: { id: 7, metrics: {} } }))
  app.provide('navManager', {})
  app.mount(host)
  onTestFinished(() => app.unmount())

  await vi.waitUntil(() => host.querySelector('.rows .content'))
  expect([...host.querySelectorAll('.rows .content')].map(row => row.textContent)).toEqual([
    '#madrid',
    '#brunch',
  ])
  // Without a request the value is undefined and the match fails. The 7 is the id of the mounted
  // data.
  expect((await service.requests(PATH))[0]?.query).toMatch(/&start=\d{8}&end=\d{8}&idCompetitor=7$/)
})
