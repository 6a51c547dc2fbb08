import { useEffect, useEffectEvent } from 'react';
import { Loader, PageNotFound } from '@/components';
import { HOOK_STATE, QUOTES_SCREEN, SAVED_INVOICE_SCREEN, type ScreenTarget } from '@/config';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';

/** Stands in for a screen that has no document: not yet, or not at all. */
export const NoDocument = ({ hookState }: { hookState?: HOOK_STATE }) =>
  hookState === HOOK_STATE.LOADING ? (
    <Loader />
  ) : (
    <PageNotFound fallbackScreenToNavigate={QUOTES_SCREEN} />
  );

/** Stands in for a quote's screen once the quote is an invoice, which nobody may change. */
export const GiveWayToInvoice = ({ invoiceId }: { invoiceId: string }) => (
  <GiveWay to={[SAVED_INVOICE_SCREEN, { invoiceId }]} />
);

/** Opens another screen in place of the document's, once nothing else lies above that. */
export function GiveWay({ to }: { to: ScreenTarget }) {
  const { replaceWith } = useQuoteNavigation();

  const giveWay = useEffectEvent(() => replaceWith(...to));
  useEffect(() => {
    // A screen that a link has opened draws before its navigator takes any action.
    const timer = setTimeout(() => giveWay());
    return () => clearTimeout(timer);
  }, []);

  return <Loader />;
}
