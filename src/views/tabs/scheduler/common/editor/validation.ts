/*
 * Translates the editor's form into the flat model that the planner's rules read, for two uses.
 * One hands a snapshot to the validator and returns its promised result; the other looks up the
 * rules for the same model and picks the tightest text limit, without running them.
 */
import { ALL_NETWORKS_MAP } from '@/services/settings/brand/helpers/network.helpers'
import type { Network } from '@/services/settings/brand/models'
import { MaxCharactersRule } from '@/utils/planner/validator/content-rules'
import type { Boost, PostValidationModel } from '@/utils/planner/validator/models'
import { getRulesFor, type Validator } from '@/utils/planner/validator/Validator'
import type { BoostConfiguration, PostDetailModalForm } from './form'

/**
 * A missing amount counts as 0, but an emptied field gives NaN, which is not below any minimum by
 * a plain comparison; the tests expect it to be refused as too small all the same.
 */
const mapBoost = ({ boost, boostAmount, boostPayer, boostBeneficiary }: BoostConfiguration): Boost => ({
  enabled: boost,
  amount: Number.parseFloat(boostAmount ?? '0'),
  payer: boostPayer ?? '',
  beneficiary: boostBeneficiary ?? '',
})

/** A copy: the user goes on editing while a run waits for a video. */
function mapPostDetailModalFormToPost(form: PostDetailModalForm, rawText: string): PostValidationModel {
  // Lists are rebuilt by map or spread, so later additions to the form don't reach a run in
  // progress; a picked file is handed on as it is.
  const { global, facebook, instagram, linkedin, gmb, pinterest, youtube } = form.configuration
  return {
    date: form.date,
    autoPublish: global.autoPublish,
    content: rawText,
    firstCommentText: form.firstComment ?? '',
    media: form.media.map(({ url, localUrl, type, file, title }) => ({
      src: (url ?? localUrl)?.href ?? '',
      type,
      value: file,
      title,
    })),
    bioboards: {
      ids: [...(global.bioboardsConfig.ids ?? [])],
      link: global.bioboardsConfig.targetUrl ?? null,
    },
    facebook: { type: facebook.type, boost: mapBoost(facebook) },
    instagram: {
      type: instagram.type,
      boost: mapBoost(instagram),
      tags: form.media.map(({ photoTags = [] }) => photoTags.map(({ username }) => username)),
      collaborators: instagram.collaborators.map(({ username }) => username),
    },
    linkedin: {
      documentTitle: linkedin.documentTitle ?? '',
      publishImagesAsPDF: linkedin.publishImagesAsPDF ?? false,
    },
    gmb: { type: gmb.type },
    pinterest: { title: pinterest.title ?? '', board: pinterest.board?.id, link: pinterest.link ?? '' },
    youtube: {
      title: youtube.title ?? '',
      type: youtube.type,
      madeForKids: youtube.madeForKids,
      tags: [...(youtube.tags ?? [])],
    },
  }
}

/**
 * The model and the list of networks are both copied before the validator starts, so they describe
 * the same moment.
 */
export const validatePostDetailModalForm = (
  validator: Validator,
  form: PostDetailModalForm,
  rawText: string,
) => validator.execute(mapPostDetailModalFormToPost(form, rawText), [...form.networks])

export interface MaxContentData {
  value: number
  /** Of those with that limit, the first. */
  network?: Network
}

/** The shortest text that one of the chosen networks allows. It reads no text, so typing doesn't work it out anew. */
export function getMaxContentData(form: PostDetailModalForm): MaxContentData {
  const post = mapPostDetailModalFormToPost(form, '')
  // Starts above every real limit; it comes back unchanged, without a network, when no chosen one
  // sets a limit.
  let smallest: MaxContentData = { value: Number.MAX_SAFE_INTEGER }
  for (const key of form.networks) {
    // Only a network's first rule of this kind is consulted.
    const rule = getRulesFor(key, post, form.networks).find(each => each instanceof MaxCharactersRule)
    // Tests the rule, not its number, so a maximum of 0 counts. The strict comparison keeps the
    // earlier network when two are equal.
    if (rule && rule.params.max < smallest.value)
      smallest = { value: rule.params.max, network: ALL_NETWORKS_MAP[key] }
  }
  return smallest
}
