/** What this member may see. Decides which screens, tabs and links exist. */
export interface NavigationFlags {
  enableJobsBoard: boolean;
  enableJobsBoardSpending: boolean;
  enableJobsBoardPullPPL: boolean;
  enableChatExperience: boolean;
  enableQuotes: boolean;
  enableSubcontracting: boolean;
  enablePPLExperience: boolean;
  enableCampaigns: boolean;
  enableLabs: boolean;
  enableOverrideFeatureFlag: boolean;
}
