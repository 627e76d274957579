/*
 * Keeps a few planner settings per brand, each kind in a store of its own. Getters read the
 * brand's entry; setters hand change a function that makes the new entry from the stored one,
 * rather than reading first and writing later, so changes made at the same moment build on each
 * other.
 */
import type { NetworkKey } from '@/services/settings/brand/models'
import { change, read, unlessEmpty, withoutAbsent } from '@/store/per-brand'
import {
  stgAiAssistantLanguage,
  stgBrandsSchedulerPostEditorConfig,
  stgBrandsSchedulerSectionBestHoursConfig,
  stgBrandsSchedulerSectionFilterConfig,
} from '@/store/StorageManager'

export interface SchedulerFilterConfiguration {
  networks?: NetworkKey[]
  statuses?: string[]
}

export interface PostEditorConfiguration {
  networks?: NetworkKey[]
  shortener?: boolean
  autoPublish?: boolean
}

/** The planner's choices that the device remembers for each brand. What a setter doesn't name stays. */
class SchedulerStorageService {
  /** Null when the user switched best hours off, absent while they haven't chosen. */
  getSchedulerSectionBestHoursConfigurationFromStorage(brandId: number) {
    return read(stgBrandsSchedulerSectionBestHoursConfig, brandId)
  }

  /**
   * Null is stored as a choice of its own; leaving the key out takes the brand's entry away.
   */
  setSchedulerSectionBestHoursConfigurationInStorage(brandId: number, networkKey?: NetworkKey | null) {
    return change(stgBrandsSchedulerSectionBestHoursConfig, brandId, () => networkKey)
  }

  async getSchedulerSectionFilterConfigurationFromStorage(brandId: number) {
    // Callers get undefined for null too, so they have a single absent case to handle.
    return (await read(stgBrandsSchedulerSectionFilterConfig, brandId)) ?? undefined
  }

  setSchedulerSectionFilterConfigurationInStorage(brandId: number, config: SchedulerFilterConfiguration) {
    return change(stgBrandsSchedulerSectionFilterConfig, brandId, stored =>
      withoutAbsent({
        networks: unlessEmpty(config.networks ?? stored?.networks),
        statuses: unlessEmpty(config.statuses ?? stored?.statuses),
      }),
    )
  }

  async getPostEditorConfigurationFromStorage(brandId: number) {
    return (await read(stgBrandsSchedulerPostEditorConfig, brandId)) ?? undefined
  }

  setPostEditorConfigurationInStorage(brandId: number, config: PostEditorConfiguration) {
    // The inner withoutAbsent has to come before the spread, where an explicit undefined would
    // overwrite a stored value: false with { shortener: undefined } stays false. Empty lists are
    // kept here.
    return change(stgBrandsSchedulerPostEditorConfig, brandId, stored =>
      withoutAbsent({ ...stored, ...withoutAbsent(config) }),
    )
  }

  getAiAssistantLanguageFromStorage(brandId: number) {
    return read(stgAiAssistantLanguage, brandId)
  }

  /** Without a language: the assistant's automatic choice. */
  setAiAssistantLanguageInStorage(brandId: number, language?: string) {
    // The stored language plays no part: the argument replaces it, even when undefined.
    return change(stgAiAssistantLanguage, brandId, () => language)
  }
}

export const schedulerStorageService = new SchedulerStorageService()
