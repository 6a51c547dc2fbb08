/**
 * Holds the wording of the two feature notices; their tests find the buttons by these labels, so
 * changing one means changing both.
 */
export const QUOTES_NEW_FEATURE_NOTICE = {
  TITLE: 'New feature!',
  BODY: 'You can now quickly create quotes and invoices in the app, share them with customers and track when you get paid.',
  CTA: 'Find out how',
  CTA_CLOSE: 'Close',
};

export const DASHBOARD_NEW_FEATURE_NOTICE = {
  TITLE: 'New feature!\nInsights',
  BODY: 'Introducing Insights: your upgraded Dashboard with enhanced performance tracking!',
  CTA: 'Explore Insights',
  CTA_CLOSE: 'Close',
};
