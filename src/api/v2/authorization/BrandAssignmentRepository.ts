import { Repository } from '@/api/Repository'

class BrandAssignmentRepository extends Repository {
  /** Ends the user's access to a brand that someone else shares. */
  destroy(userId: number, brandId: number) {
    return this.delete(`api/v2/authorization/${userId}/assignment`, { params: { brandId } })
  }
}

export const brandAssignmentRepository = new BrandAssignmentRepository()
