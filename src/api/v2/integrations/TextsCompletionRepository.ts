import { Repository } from '@/api/Repository'

export interface TextsCompletionParams {
  /** Whose generations of the month are used up. */
  blogId: number
  prompt: string
  tone: string
  size: string
  target: string
  numPosts: number
  /** Without it the service answers in the prompt's language. */
  language?: string
  timeout: number
}

class TextsCompletionRepository extends Repository {
  search({ blogId, prompt, tone, size, target, numPosts, language, timeout }: TextsCompletionParams) {
    return this.get<{ data: string[] }>('api/v2/integrations/ai/text-completion', {
      params: { blogId, prompt, tone, size, target, numPosts, language },
      timeout,
    })
  }
}

export const textsCompletionRepository = new TextsCompletionRepository()
