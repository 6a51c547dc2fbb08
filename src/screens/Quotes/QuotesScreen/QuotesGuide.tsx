/*
 * Supplies the fixed content of the how-to guide, five pages of text and pictures, to the shared
 * `FeatureGuide`, together with the event types and the callback for closing. One helper turns an
 * image, its size and its label into the render function that a page needs. No state is kept here,
 * so moving between the pages is up to `FeatureGuide`.
 */
import type { GuidePage } from '@bwk/kit';
import { spacing } from '@bwk/style';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { FeatureGuide } from '@/components';
import { EVENT_TYPE } from '@/services/telemetry';

/** At most that large: small phones get the whole picture too. */
const picture = (source: number, width: number, height: number, label: string) => () => (
  <Image
    source={source}
    contentFit="contain"
    accessibilityLabel={label}
    style={[styles.picture, { width, height }]}
  />
);

/**
 * `picture` is called once for each page when the module loads, but it returns a function, so an
 * image element is made only when a page is rendered. The two numbers are the width and the
 * height. The first and the last page bring their own button label, and the others leave it out.
 */
const PAGES: GuidePage[] = [
  {
    header: 'How to create quotes and invoices',
    text: 'A quick step-by-step guide (2 mins read).',
    buttonLabel: 'Get started',
    renderImage: picture(
      require('@/assets/images/quotesAndInvoices/Onboarding_1.png'),
      290,
      407.68,
      'A quote and a paid invoice',
    ),
  },
  {
    title: 'Draft a quote',
    text: 'You can start a quote from scratch or through one of your leads in Jobs.',
    renderImage: picture(
      require('@/assets/images/quotesAndInvoices/Onboarding_2.png'),
      425,
      394.4,
      'The plus button of the list, and the button of a job',
    ),
  },
  {
    title: 'Add the job details',
    text: 'You can break down your job into items.',
    renderImage: picture(
      require('@/assets/images/quotesAndInvoices/Onboarding_3.png'),
      290,
      367.55,
      'Two items and their total',
    ),
  },
  {
    title: 'Share the quote or go straight to converting it into an invoice',
    text: "You can share your quote as a PDF with the customer in your preferred way - or, if they've already accepted your quote, you can skip this step and convert it to an invoice.",
    renderImage: picture(
      require('@/assets/images/quotesAndInvoices/Onboarding_4.png'),
      290,
      410.98,
      'A quote, ready to be shared',
    ),
  },
  {
    title: "Share the invoice with your customer and then track when you've been paid",
    text: "Keep the status of your invoices up to date so you can easily see if you've been paid.",
    buttonLabel: 'Finish',
    renderImage: picture(
      require('@/assets/images/quotesAndInvoices/Onboarding_5.png'),
      290,
      370.7,
      'A shared, an overdue and a paid invoice',
    ),
  },
];

/**
 * Like `PAGES`, a module constant, so `FeatureGuide` gets the same object at every render.
 */
const EVENTS = {
  page: EVENT_TYPE.GUIDE_HOWTO,
  skipped: EVENT_TYPE.GUIDE_SKIPPED,
  finished: EVENT_TYPE.GUIDE_FINISHED,
};

export const QuotesGuide = ({ onClose }: { onClose: () => void }) => (
  <FeatureGuide pages={PAGES} events={EVENTS} onClose={onClose} />
);

/**
 * `maxWidth` caps the width at the parent's, and `flexShrink` lets the height give way in a short
 * column. `contain` then keeps the proportions: in a parent 390 wide, the picture of 425 by 394.4
 * is drawn at about 390 by 362.
 */
const styles = StyleSheet.create({
  picture: { flexShrink: 1, maxWidth: '100%', marginTop: spacing(4) },
});
