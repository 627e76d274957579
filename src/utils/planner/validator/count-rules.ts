/*
 * Checks how many media a post holds and of what kinds. Images, videos and GIFs are counted only
 * once every medium has a type; until then their rules answer `undefined`, which the validator
 * lists as a warning. The other rules decide at once.
 */
import { isDocument } from '../media'
import { MaxRule, MinRule, PlainRule } from './bases'
import type { PostMedia, PostValidationModel as Post, RuleResult } from './models'
import { Rule } from './Rule'

export const hasMediumWithoutType = ({ media }: Post) => media.some(({ type }) => !type)

export const mediaOfType = ({ media }: Post, type: PostMedia['type']) =>
  media.filter(each => each.type === type)

/** With a limit of 0 the network doesn't take that kind at all. */
abstract class MaxOfKindRule extends MaxRule {
  override message(result: RuleResult) {
    // With a limit of 0, even an undecided result gets the "notSupported" text, though the
    // validator still puts it among the warnings.
    if (this.params > 0 && result === undefined) return super.message(result)
    const form = this.params > 0 ? 'default' : 'notSupported'
    return Rule.messageResolver(`planner.planner.errors.${this.key}.${form}`, this.values())
  }
}

abstract class MaxOfTypeRule extends MaxOfKindRule {
  protected abstract readonly type: PostMedia['type']
  /**
   * One medium without a type leaves this undecided, even if the typed ones exceed the limit
   * already. `type` is read when the rule runs, after the subclass has set it.
   */
  execute = (post: Post) =>
    hasMediumWithoutType(post) ? undefined : mediaOfType(post, this.type).length <= this.params
}

export class MaxImagesRule extends MaxOfTypeRule {
  key = 'maxImages'
  readonly type = 'image'
}

export class MaxVideosRule extends MaxOfTypeRule {
  key = 'maxVideos'
  readonly type = 'video'
}

export class MaxGifsRule extends MaxOfTypeRule {
  key = 'maxGifs'
  readonly type = 'gif'
}

export class MaxDocumentsRule extends MaxOfKindRule {
  key = 'maxDocuments'
  /**
   * A medium without a type doesn't count as a document.
   */
  execute = ({ media }: Post) => media.filter(isDocument).length <= this.params
}

export class MinVideosRule extends MinRule {
  key = 'minVideos'
  execute = (post: Post) =>
    hasMediumWithoutType(post) ? undefined : mediaOfType(post, 'video').length >= this.params
}

export class MinMediaRule extends MinRule {
  key = 'minMedia'
  execute({ media }: Post) {
    return media.length >= this.params
  }
}

export class MaxMediaRule extends MaxRule {
  key = 'maxMedia'
  /**
   * Counts media without a type as well.
   */
  execute = ({ media }: Post) => media.length <= this.params
}

/** Any number of pictures, or one medium of another kind. */
export class MediaCountAndTypeRule extends PlainRule {
  key = 'mediaCountAndType'
  execute({ media }: Post) {
    // Those without a type are left out: two pictures and an untyped medium pass, a picture and a
    // video don't.
    const typed = media.filter(({ type }) => type)
    return typed.length <= 1 || typed.every(({ type }) => type === 'image')
  }
}
