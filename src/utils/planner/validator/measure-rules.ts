/*
 * Checks the shape, length, pixels and file size of a post's media against the limits in a rule's
 * parameters. `execute` picks the media that matter, lets `examine` look at them side by side, and
 * keeps the texts of the failing ones for `values`, which joins them with the limits. A concrete
 * rule therefore supplies little more than its key, its comparison and its limits. Measurements
 * are noted on the medium itself, so later rules of the same run reuse them.
 */
import { toTruncatedString } from '@/utils/format/format-number'
import { hasMediumWithoutType, mediaOfType } from './count-rules'
import { calculatePostMediaDuration, calculatePostMediaSize } from './measuring'
import type { Measures, PostMedia, PostValidationModel as Post, RuleContext, RuleResult } from './models'
import { Rule } from './Rule'

const MEGABYTE = 1024 * 1024

/** What is wrong with a medium, as its message shows it; `true` where there is no figure to show. */
type Finding = string | boolean | undefined

/** Looks at each medium and names those that fail: "#2 (0.771)". What can't be measured passes. */
abstract class EachMediumRule<Params> extends Rule<Params> {
  /** Positions are counted within these. */
  protected pick = (post: Post) => mediaOfType(post, 'video')
  /** Whether a medium without a type leaves the rule undecided. */
  protected warns = true
  /**
   * Carries the outcome of `execute` over to `values`. Each finished run replaces it, so the
   * values must be read before the same rule instance checks another post.
   */
  private errorsBag: string[] = []

  /**
   * A falsy finding lets the medium pass. That is why implementations can return `condition &&
   * text`.
   */
  protected abstract examine(medium: PostMedia, measures: Measures): Finding | Promise<Finding>
  protected abstract limits(): Record<string, unknown>

  async execute(post: Post, { measures }: RuleContext): Promise<RuleResult> {
    // Stops before anything is measured, since the answer couldn't be relied on while a medium's
    // type is open.
    if (this.warns && hasMediumWithoutType(post)) return undefined
    // All at once, or the waits for a slow host would add up.
    const findings = await Promise.all(this.pick(post).map(async medium => this.examine(medium, measures)))
    // The findings keep the order of the picked media, however long each took, so the index gives
    // the position. If the second of three fails with `true`, the result is "#2" alone.
    this.errorsBag = findings.flatMap((finding, index) =>
      finding ? `#${index + 1}${finding === true ? '' : ` (${finding})`}` : [],
    )
    // With nothing picked there are no errors, and the rule passes.
    return this.errorsBag.length === 0
  }

  /**
   * A function and not a stored record, because the errors are known only after `execute`. They
   * come last, so a limit named `errors` would be overwritten.
   */
  protected override values = () => ({ ...this.limits(), errors: this.errorsBag.join(', ') })
}

/** Width to height. */
export interface Ratio {
  h: number
  v: number
  /**
   * Added to the quotient, not to either side.
   */
  tolerance: number
}

abstract class AspectRatioRule extends EachMediumRule<{ min: Ratio; max: Ratio }> {
  override warns = false
  async examine(medium: PostMedia, measures: Measures) {
    const size = await calculatePostMediaSize(medium, measures)
    if (!size) return false
    const { min, max } = this.params
    const ratio = size.width / size.height
    // The bounds themselves pass. With a minimum of 4:5 and a tolerance of 0.01 the lowest ratio
    // allowed is 0.8 - 0.01 = 0.79, so a picture of 771 by 1000 fails with 0.771.
    const outside = ratio < min.h / min.v - min.tolerance || ratio > max.h / max.v + max.tolerance
    return outside && toTruncatedString(ratio, 3)
  }

  limits() {
    const { min, max } = this.params
    return { min: `${min.h}:${min.v}`, max: `${max.h}:${max.v}` }
  }
}

export class ImageAspectRatioRule extends AspectRatioRule {
  key = 'imageAspectRatio'
  override pick = (post: Post) => mediaOfType(post, 'image')
}

export class VideoAspectRatioRule extends AspectRatioRule {
  key = 'videoAspectRatio'
}

abstract class VideoDurationRule extends EachMediumRule<{ limit: number; tolerance?: number }> {
  /**
   * Receives only lengths above zero; `examine` lets an unreadable video through before asking.
   */
  protected abstract fails(duration: number): boolean
  /**
   * The message names the bare limit, without the tolerance that the comparison grants.
   */
  limits = () => ({ duration: this.params.limit })
  async examine(medium: PostMedia, measures: Measures) {
    const duration = await calculatePostMediaDuration(medium, measures)
    return !!duration && this.fails(duration) && `${toTruncatedString(duration, 2)}s`
  }
}

export class MaxVideoDurationRule extends VideoDurationRule {
  key = 'maxVideoDuration'
  /**
   * With a limit of 60 and a tolerance of 1, a video of 61 seconds passes and one of 61.5 fails.
   */
  fails = (duration: number) => duration > this.params.limit + (this.params.tolerance ?? 0)
}

export class MinVideoDurationRule extends VideoDurationRule {
  key = 'minVideoDuration'
  fails = (duration: number) => duration < this.params.limit - (this.params.tolerance ?? 0)
}

abstract class VideoResolutionRule<Params> extends EachMediumRule<Params> {
  /**
   * Selects which dimension `examine` reads, compares and shows, so it must match the one that
   * `fails` and `limits` speak of.
   */
  protected abstract readonly side: 'width' | 'height'
  protected abstract fails(pixels: number): boolean
  async examine(medium: PostMedia, measures: Measures) {
    const pixels = (await calculatePostMediaSize(medium, measures))?.[this.side]
    return !!pixels && this.fails(pixels) && `${pixels}px`
  }
}

export class MinVideoHeightRule extends VideoResolutionRule<{ minHeight: number }> {
  key = 'minVideoHeight'
  readonly side = 'height'
  fails = (height: number) => height < this.params.minHeight
  limits = () => ({ resolution: this.params.minHeight })
}

export class MinVideoWidthRule extends VideoResolutionRule<{ minWidth: number }> {
  key = 'minVideoWidth'
  readonly side = 'width'
  fails = (width: number) => width < this.params.minWidth
  limits = () => ({ resolution: this.params.minWidth })
}

export class MaxVideoWidthRule extends VideoResolutionRule<{ maxWidth: number }> {
  key = 'maxVideoWidth'
  readonly side = 'width'
  fails = (width: number) => width > this.params.maxWidth
  limits = () => ({ resolution: this.params.maxWidth })
}

/** A square video counts as vertical. One that lasts no longer than the threshold may be either. */
export class VideoOrientationRule extends EachMediumRule<{ vertical: boolean; durationThreshold?: number }> {
  key = 'videoOrientation'
  async examine(medium: PostMedia, measures: Measures) {
    const { vertical, durationThreshold } = this.params
    if (durationThreshold !== undefined) {
      const duration = await calculatePostMediaDuration(medium, measures)
      // A video of exactly the threshold is exempt. One whose length can't be read isn't, and goes
      // on to the check of its orientation.
      if (duration && duration <= durationThreshold) return false
    }
    // If the length was asked for above, the video has been measured already and this reads the
    // size noted on it.
    const size = await calculatePostMediaSize(medium, measures)
    if (!size) return false
    const isVertical = size.height >= size.width
    // Gives `true` and no text, so the message lists the position alone.
    return isVertical !== vertical
  }

  limits = () => ({
    orientation: Rule.messageResolver(
      this.params.vertical
        ? 'planner.planner.errors.videoOrientationVertical'
        : 'planner.planner.errors.videoOrientationHorizontal',
    ),
  })
}

/** Only a file of this device tells its size. */
export class MaxVideoFileSizeRule extends EachMediumRule<{ max: number; types: string[] }> {
  key = 'maxVideoFileSize'
  override warns = false
  /**
   * Takes media of every type, so here positions count pictures too: a video after one picture is
   * "#2". `examine` skips what isn't a video.
   */
  override pick = ({ media }: Post) => media
  /**
   * Parameters are in bytes. A maximum of 104857600 is shown as 100.
   */
  limits = () => ({ size: Math.round(this.params.max / MEGABYTE) })
  examine({ type, value: file }: PostMedia) {
    if (type !== 'video' || !file || !this.params.types.includes(file.type)) return false
    // Compares exact bytes and rounds only for display: 110100480 bytes against that maximum fails
    // as "105.0MB".
    return file.size > this.params.max && `${(file.size / MEGABYTE).toFixed(1)}MB`
  }
}

export class MinImageSizeRule extends EachMediumRule<{ width: number; height: number }> {
  key = 'minImageSize'
  override pick = (post: Post) => mediaOfType(post, 'image')
  limits = () => ({ size: `${this.params.width}x${this.params.height}` })
  async examine(medium: PostMedia, measures: Measures) {
    const size = await calculatePostMediaSize(medium, measures)
    if (!size) return false
    // One short side is enough to fail: 400x300 against a minimum of 320x320 is reported as
    // "400x300".
    return (
      (size.width < this.params.width || size.height < this.params.height) && `${size.width}x${size.height}`
    )
  }
}
