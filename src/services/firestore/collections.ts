/** The collections of the main project. */
export enum FirestoreCollection {
  Accreditations = 'accreditations',
  Albums = 'albums',
  Availability = 'availability',
  BetaParticipation = 'betaParticipation',
  Categories = 'categories',
  Companies = 'companies',
  CompanyAccreditations = 'companyAccreditations',
  Company = 'company',
  Dashboard = 'dashboard',
  Leads = 'leads',
  MembershipSwitch = 'membershipSwitch',
  PostcodeAreas = 'postcodeAreas',
  Profile = 'profile',
  Quotes = 'quotes',
  Regions = 'regions',
  ReviewRequests = 'reviewRequests',
  Reviews = 'reviews',
  Services = 'services',
  Subcontracting = 'subcontracting',
  Users = 'users',
}

export enum JobsBoardFirestoreCollection {
  JOBS = 'jobs',
  LEADS = 'leads',
  TRADES = 'trades',
}

export enum CampaignsFirestoreCollection {
  CAMPAIGNS = 'campaigns',
  TRADES = 'trades',
}
