// Where every stored document lies, and what it holds. Without its own id a path names all documents
// of that kind.
import type {
  Accreditation,
  Album,
  Availability,
  BetaParticipation,
  CampaignDocument,
  Category,
  Company,
  CompanyAccreditation,
  CompanyV2,
  Dashboard,
  JBJob,
  JBLead,
  JBTrade,
  Lead,
  MembershipSwitch,
  PostcodeArea,
  Profile,
  Quote,
  Region,
  Review,
  ReviewRequest,
  Service,
  Subcontracting,
  User,
} from '@/schemas';
import {
  CampaignsFirestoreCollection,
  FirestoreCollection,
  JobsBoardFirestoreCollection,
} from './collections';
import type { DocumentPath } from './descriptor';

/** Hooks wait while an id is still unknown; reads and writes refuse it. */
type Id = string | number | undefined;

const documentIn =
  <T>(collection: string) =>
  (id?: Id) =>
    ({ collection, doc: id?.toString() }) as DocumentPath<T>;

const documentBelow =
  <T>(parent: (id: Id) => DocumentPath<unknown>, collection: string) =>
  (parentId: Id, id?: Id) =>
    ({ ...parent(parentId), sub: { collection, doc: id?.toString() } }) as DocumentPath<T>;

const Main = FirestoreCollection;
export const accreditationDocument = documentIn<Accreditation>(Main.Accreditations);
export const availabilityDocument = documentIn<Availability>(Main.Availability);
export const betaParticipationDocument = documentIn<BetaParticipation>(Main.BetaParticipation);
export const categoryDocument = documentIn<Category>(Main.Categories);
export const companyDocument = documentIn<CompanyV2>(Main.Companies);
export const legacyCompanyDocument = documentIn<Company>(Main.Company);
export const membershipSwitchDocument = documentIn<MembershipSwitch>(Main.MembershipSwitch);
export const postcodeAreaDocument = documentIn<PostcodeArea>(Main.PostcodeAreas);
export const profileDocument = documentIn<Profile>(Main.Profile);
export const regionDocument = documentIn<Region>(Main.Regions);
export const serviceDocument = documentIn<Service>(Main.Services);
export const subcontractingDocument = documentIn<Subcontracting>(Main.Subcontracting);
export const userDocument = documentIn<User>(Main.Users);

const ofCompany = <T>(collection: FirestoreCollection) =>
  documentBelow<T>(companyDocument, collection);
export const albumDocument = ofCompany<Album>(Main.Albums);
export const companyAccreditationDocument = ofCompany<CompanyAccreditation>(
  Main.CompanyAccreditations,
);
export const dashboardDocument = ofCompany<Dashboard>(Main.Dashboard);
export const leadDocument = ofCompany<Lead>(Main.Leads);
export const quoteDocument = ofCompany<Quote>(Main.Quotes);
export const reviewDocument = ofCompany<Review>(Main.Reviews);
export const reviewRequestDocument = ofCompany<ReviewRequest>(Main.ReviewRequests);

const Board = JobsBoardFirestoreCollection;
export const boardJobDocument = documentIn<JBJob>(Board.JOBS);
export const boardTradeDocument = documentIn<JBTrade>(Board.TRADES);
export const boardLeadDocument = documentBelow<JBLead>(boardTradeDocument, Board.LEADS);

const { CAMPAIGNS, TRADES } = CampaignsFirestoreCollection;
export const campaignDocument = documentBelow<CampaignDocument>(documentIn(TRADES), CAMPAIGNS);
