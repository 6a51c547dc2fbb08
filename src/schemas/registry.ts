import type { z } from 'zod';
import { AccreditationSchema } from './accreditation';
import { AlbumSchema } from './album';
import { AvailabilitySchema } from './availability';
import { BetaParticipationSchema } from './betaParticipation';
import { CampaignDatabaseSchema, TradeCampaignDatabaseSchema } from './campaign';
import { CategorySchema } from './category';
import { CompaniesSchema } from './companies';
import { CompanySchema } from './company';
import { CompanyAccreditationSchema } from './companyAccreditation';
import { DashboardSchema } from './dashboard';
import { JBJobSchema, JBLeadSchema, JBTradeSchema } from './jobsBoard';
import { LeadSchema } from './lead';
import { MembershipSwitchSchema } from './membershipSwitch';
import { ProfileSchema } from './profile';
import { QuoteSchema } from './quote';
import { PostcodeArea, RegionSchema } from './region';
import { ReviewSchema } from './review';
import { RequestReviewSchema } from './reviewRequest';
import { ServicesSchema } from './services';
import { SubcontractingSchema } from './subcontracting';
import { UserSchema } from './user';

/** A collection's schema, with a table of its own when its documents carry sub-collections. */
export type CollectionSchema = z.ZodType | { schema: z.ZodType; sub: CollectionSchemas };
export type CollectionSchemas = { readonly [collection: string]: CollectionSchema };

export const collectionSchemas: CollectionSchemas = {
  accreditations: AccreditationSchema,
  availability: AvailabilitySchema,
  betaParticipation: BetaParticipationSchema,
  categories: CategorySchema,
  companies: {
    schema: CompaniesSchema,
    sub: {
      albums: AlbumSchema,
      companyAccreditations: CompanyAccreditationSchema,
      dashboard: DashboardSchema,
      leads: LeadSchema,
      quotes: QuoteSchema,
      reviewRequests: RequestReviewSchema,
      reviews: ReviewSchema,
    },
  },
  company: CompanySchema,
  membershipSwitch: MembershipSwitchSchema,
  postcodeAreas: PostcodeArea,
  profile: ProfileSchema,
  regions: RegionSchema,
  services: ServicesSchema,
  subcontracting: SubcontractingSchema,
  users: UserSchema,
};

export const jobsBoardCollectionSchemas: CollectionSchemas = {
  jobs: JBJobSchema,
  trades: { schema: JBTradeSchema, sub: { leads: JBLeadSchema } },
};

export const campaignsCollectionSchemas: CollectionSchemas = {
  trades: { schema: TradeCampaignDatabaseSchema, sub: { campaigns: CampaignDatabaseSchema } },
};
