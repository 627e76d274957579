/*
 * Exercises remote log messages and the connection check against a demo service that records
 * requests and answers as planned. Messages are read back from the query of the recorded request,
 * and the check runs through combinations of the service's status and the probe's outcome.
 */
import { describe, expect, it, vi } from 'vitest'
import { http } from '@/api/http'
import { useDemoService } from '@/test/service'
import { diagnosisService } from './DiagnosisService'

const service = useDemoService()

async function sentMessage() {
  const path = 'api/admin/sendlogmessage'
  // Sending goes on after sendLogMessage has returned, so the request has to be waited for.
  await vi.waitFor(async () => expect(await service.requests(path)).toHaveLength(1))
  const [request] = await service.requests(path)
  return new URLSearchParams(request?.query)
}

describe('a remote log message', () => {
  it('names the signed-out user, the caller and its step', async () => {
    diagnosisService.sendLogMessage('error', diagnosisService, 'connect', { network: 'gmb', token: 'secret' })
    const query = await sentMessage()
    expect(query.get('userId')).toBe('-1')
    expect(JSON.parse(query.get('message') ?? '')).toEqual({
      caller: 'DiagnosisService',
      method: 'connect',
      message: { network: 'gmb', token: '******' },
    })
  })

  it('tells of a failed request without its headers', async () => {
    const headers = { 'X-QV-Auth': 'secret' }
    // The catch turns the failure into a value, which is then logged like any caught error.
    const error: unknown = await http.get('api/none', { headers }).catch((failure: unknown) => failure)
    diagnosisService.sendLogMessage('error', diagnosisService, 'connect', { kind: 'unknown', error })
    const message = (await sentMessage()).get('message')
    expect(message).toContain('GET api/none')
    expect(message).not.toContain('secret')
  })

  it('never fails towards its caller', () => {
    const circular: Record<string, unknown> = {}
    // An object that contains itself, which a plain JSON.stringify refuses by throwing.
    circular.self = circular
    expect(() => diagnosisService.sendLogMessage('debug', diagnosisService, 'x', circular)).not.toThrow()
  })
})

it.each([
  [200, true, 'connection-available'],
  [500, true, 'quorvella-blocked'],
  [500, false, 'connection-blocked'],
])('a health check with %i and a probe that answers (%s): %s', async (status, probeAnswers, diagnosis) => {
  await service.planAnswer({ path: 'api/admin/healthcheck', status })
  // Even a 503 counts as an answer from the probe, because fetch fulfils with it; only a rejection
  // stands for a blocked connection.
  vi.stubGlobal('fetch', () =>
    probeAnswers ? Promise.resolve(new Response(null, { status: 503 })) : Promise.reject(new TypeError()),
  )
  expect((await diagnosisService.checkConnectionWithQuorvella()).status).toBe(diagnosis)
})
