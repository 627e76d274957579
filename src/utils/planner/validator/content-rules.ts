/*
 * Checks a post's date and text against the limits in `params`. The context's network decides how
 * some rules measure the text, by way of the helpers for length, mentions and hashtags. None of
 * these rules answers `undefined`, so the validator lists their failures as errors, never as
 * warnings.
 */
import type { NetworkKey } from '@/services/settings/brand/models'
import { getHashtags, getInstagramHashtags, getLength, getMentionNetwork, getMentions } from '../text'
import { getNetworkName, MaxRule, MinRule, PlainRule, RecordRule } from './bases'
import { isAutomaticOnInstagram } from './filters'
import type { PostValidationModel as Post, RuleContext } from './models'
import { Rule } from './Rule'

const MINUTE = 60_000

export class DateRule extends Rule<{ timezone: string }> {
  key = 'date'
  execute({ date }: Post) {
    // The picker has no seconds, so the whole of the present minute counts as now.
    const earliest = Math.floor(Date.now() / MINUTE) * MINUTE - 2000
    // At 10:15:42 the earliest is 10:14:58, so a post set to 10:15:00 passes. Without a time zone
    // any date does.
    return !this.params.timezone || date.getTime() >= earliest
  }
}

export class MaxCharactersRule extends RecordRule {
  key = 'maxCharacters'
  /**
   * Trimming matters on Pinterest: a blank behind a closing link would make the link count in
   * full.
   */
  execute = ({ content }: Post, { network }: RuleContext) =>
    getLength(content.trim(), network) <= this.params.max
}

export class MinCharactersRule extends MinRule {
  key = 'minCharacters'
  /**
   * Without a network, links count at their full length, also one that ends the text.
   */
  execute = ({ content }: Post) => getLength(content) >= this.params
}

export class ImageOrContentRule extends PlainRule {
  key = 'imageOrContent'
  /**
   * Blanks alone have the length 0, so such a post needs a medium.
   */
  execute = ({ content, media }: Post) => media.length > 0 || getLength(content) > 0
}

/** Instagram takes one only with what the service publishes by itself, and none under a story. */
const firstCommentOf = (post: Post, { network }: RuleContext) =>
  network === 'instagram' && !isAutomaticOnInstagram(post, 'POST', 'REEL') ? '' : post.firstCommentText

export class MaxHashtagsRule extends RecordRule<{ max: number; includeFirstComment: boolean }> {
  /**
   * `params` can be read here because the base constructor has stored it before this field is set.
   */
  key = this.params.includeFirstComment ? 'maxHashtagsAndFirstComment' : 'maxHashtags'
  execute(post: Post, context: RuleContext) {
    const texts = [post.content, this.params.includeFirstComment ? firstCommentOf(post, context) : '']
    const getTags = context.network === 'instagram' ? getInstagramHashtags : getHashtags
    // Tags of both texts add up, repeated ones too: 20 in the post and 11 in the comment exceed a
    // limit of 30.
    return texts.flatMap(getTags).length <= this.params.max
  }
}

export class MaxMentionsRule extends MaxRule {
  key = 'maxMentions'
  execute = ({ content }: Post, { network }: RuleContext) =>
    getMentions(content, network).length <= this.params
}

export class IncompatibleMentionsRule extends Rule<{ network: NetworkKey; incompatibleNetwork: NetworkKey }> {
  key = 'incompatibleMentions'
  /**
   * Reads the mentions as `params.network` does, whatever network the context names. Only Facebook
   * and LinkedIn can be told from an identifier, so any other incompatible network passes.
   */
  execute = ({ content }: Post) =>
    !getMentions(content, this.params.network)
      .map(getMentionNetwork)
      .includes(this.params.incompatibleNetwork)
  protected override values = () => ({
    network: getNetworkName(this.params.network),
    incompatibleNetwork: getNetworkName(this.params.incompatibleNetwork),
  })
}

export class SpecialCharContentRule extends PlainRule {
  key = 'specialCharContent'
  execute = ({ content }: Post) => !/[<>]/.test(content)
}

export class MaxCharactersInFirstCommentRule extends MaxRule {
  key = 'maxCharactersInFirstComment'
  /**
   * Plain string length, not the weighted one: ten Japanese letters make 10 here, but 20 in
   * `getLength`.
   */
  execute = (post: Post, context: RuleContext) => firstCommentOf(post, context).trim().length <= this.params
}
