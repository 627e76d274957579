/*
 * Checks the options that a post carries for single networks, such as links, titles, tags, boosts
 * and audience. Nearly all rules are one synchronous test on the post that gives true when it
 * passes, with the limit, if any, taken from the rule's parameters. An option that isn't in use
 * passes in most of them, so a rule complains only where its feature is switched on or filled in.
 * Boost rules share their test in a base class, and the subclass names the network whose options
 * are read.
 */
import { isValidUrl, isValidUrlWithProtocols } from '@/utils/url'
import { isDocument } from '../media'
import { MaxRule, PlainRule, RecordRule } from './bases'
import { MinMediaRule } from './count-rules'
import type { PostValidationModel as Post } from './models'
import { Rule } from './Rule'

export class BioboardsValidURLRule extends PlainRule {
  key = 'bioboardsUrlValid'
  execute = ({ bioboards: { link } }: Post) => !link || isValidUrlWithProtocols(link)
}

export class BioboardsMandatoryURLRule extends PlainRule {
  key = 'bioboardsUrlSet'
  /**
   * Only null counts as not set here, whereas the other Bioboards rules treat any falsy link as
   * none.
   */
  execute = ({ bioboards: { ids, link } }: Post) => ids.length === 0 || link !== null
}

export class BioboardsMinSelectionRule extends PlainRule {
  key = 'bioboardsMinSelected'
  /**
   * The counterpart of the rule above: a link needs at least one board to go to.
   */
  execute = ({ bioboards: { ids, link } }: Post) => !link || ids.length > 0
}

export class BioboardsMinMediaRule extends MinMediaRule {
  override key = 'bioboardsMinMedia'
  override execute(post: Post) {
    const { ids, link } = post.bioboards
    // The inherited count of media matters only once there are both a link and a selected board.
    return !link || ids.length === 0 || super.execute(post)
  }
}

type BoostNetwork = 'facebook' | 'instagram'

abstract class BoostRule extends Rule<number> {
  protected abstract readonly network: BoostNetwork
  /**
   * Both networks use this key, so they share one message.
   */
  key = 'facebookBoost'
  protected override values = () => ({ value: this.params })
  execute(post: Post) {
    const { enabled, amount } = post[this.network].boost
    // The parameter is the lowest amount allowed, and that amount itself passes. A `NaN` amount
    // fails, because no comparison with it is true.
    return !enabled || amount >= this.params
  }
}

export class FacebookBoostRule extends BoostRule {
  readonly network = 'facebook'
}

export class InstagramBoostRule extends BoostRule {
  readonly network = 'instagram'
}

abstract class BoostFieldsRule extends PlainRule {
  protected abstract readonly network: BoostNetwork
  key = 'facebookBoostFields'
  execute(post: Post) {
    const { enabled, payer, beneficiary } = post[this.network].boost
    // Both names or neither: a payer without a beneficiary compares true with false and fails.
    return !enabled || Boolean(payer) === Boolean(beneficiary)
  }
}

export class FacebookBoostFieldsRule extends BoostFieldsRule {
  readonly network = 'facebook'
}

export class InstagramBoostFieldsRule extends BoostFieldsRule {
  readonly network = 'instagram'
}

export class PinterestBoardRule extends PlainRule {
  key = 'pinterestBoard'
  execute = ({ pinterest }: Post) => Boolean(pinterest.board)
}

export class PinterestTitleRule extends MaxRule {
  key = 'pinterestTitle'
  execute = ({ pinterest }: Post) => pinterest.title.trim().length <= this.params
}

export class PinterestLinkRule extends MaxRule {
  key = 'pinterestLink'
  /**
   * The length is taken without surrounding blanks, but the validity check gets the link as it was
   * typed.
   */
  execute = ({ pinterest: { link } }: Post) =>
    !link || (link.trim().length <= this.params && isValidUrl(link, false))
}

export class YoutubeTitleRule extends MaxRule {
  key = 'youtubeTitle'
  /**
   * The pattern needs at least one character, so an empty title fails, as does one with an angle
   * bracket anywhere.
   */
  execute = ({ youtube: { title } }: Post) => /^[^<>]+$/.test(title) && title.trim().length <= this.params
}

export class YoutubeTagsMaxLengthRule extends RecordRule {
  key = 'youtubeTagsMaxCharacters'
  execute({ youtube }: Post) {
    // YouTube counts quotation marks for a tag of several words.
    const quoted = youtube.tags.map(tag => tag.trim().replace(/\s{2,}| /g, '" "'))
    // The blanks between tags count too. "red car" and "sun" become `red" "car sun`, which is 13
    // characters, where the bare tags with one blank would make 11.
    return quoted.join(' ').length <= this.params.max
  }
}

export class YoutubeCommentsRule extends PlainRule {
  key = 'youtubeFirstCommentNotForChildren'
  /**
   * Fails only for a video made for children that has a first comment; an audience not yet chosen
   * passes.
   */
  execute = ({ youtube, firstCommentText }: Post) => !youtube.madeForKids || !firstCommentText
}

export class YoutubeAudienceRule extends PlainRule {
  key = 'audienceSelected'
  /**
   * False is an answer as well; only undefined means that nobody has chosen.
   */
  execute = ({ youtube }: Post) => youtube.madeForKids !== undefined
}

export class InstagramTagsMaxTagsRule extends RecordRule {
  key = 'instagramMaxTags'
  /**
   * The limit holds for each medium by itself, not for the sum over all of them.
   */
  execute = ({ instagram }: Post) => instagram.tags.every(names => names.length <= this.params.max)
}

export class InstagramUsernameTagMaxCharRule extends RecordRule {
  key = 'instagramUsernameTagMaxChar'
  execute = ({ instagram }: Post) => instagram.tags.flat().every(name => name.length <= this.params.max)
}

export class MaxCollaboratorsRule extends RecordRule {
  key = 'maxCollaborators'
  execute = ({ instagram }: Post) => instagram.collaborators.length <= this.params.max
}

/** A document has a title of its own; pictures that go out as one document have the post's. */
export class DocumentTitleRule extends MaxRule {
  key = 'documentTitle'
  execute({ media: [first], linkedin }: Post) {
    // The first medium alone decides. Without media, or while its type is absent, there is nothing
    // to demand yet.
    if (!first?.type || !(isDocument(first) || linkedin.publishImagesAsPDF)) return true
    const title = (isDocument(first) ? first.title : linkedin.documentTitle)?.trim()
    // A missing title and one of blanks only both fail here, unlike in the Pinterest title rule.
    return !!title && title.length <= this.params
  }
}

export class PublishCarouselAsPdfRule extends PlainRule {
  key = 'publishCarouselAsPdf'
  /**
   * The check for media is needed because `every` is true of an empty list. Media without a type
   * get the benefit of the doubt.
   */
  execute = ({ media, linkedin }: Post) =>
    !linkedin.publishImagesAsPDF || (media.length > 0 && media.every(({ type }) => !type || type === 'image'))
}
