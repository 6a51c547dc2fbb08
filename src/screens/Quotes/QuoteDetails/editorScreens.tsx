import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { showToast } from '@/components';
import { JOBS_SCREEN, SAVED_QUOTE_SCREEN, type ScreenRoute } from '@/config';
import type { Lead, Quote } from '@/schemas';
import { useJobDetails } from '@/screens/Jobs';
import { FirestoreCollection, generateId, getHookState } from '@/services/firestore';
import { useCompanyContext } from '@/session';
import { SCREEN_TYPE } from '../constants';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import { GiveWayToInvoice, NoDocument } from '../parts/standIns';
import { completeQuote, fieldsOfLead } from '../rules/newQuote';
import { TOAST_SAVED_QUOTE } from '../texts';
import { QuoteDetails } from './QuoteDetails';

export const BlankQuote = () => <NewQuote />;

export function LeadQuote() {
  const { jobId } = useRoute<ScreenRoute<'Lead Quote'>>().params;
  const { jobData, jobDataLoading } = useJobDetails(jobId);

  if (!jobData) return <NoDocument hookState={getHookState(jobDataLoading, undefined)} />;
  return <NewQuote key={jobId} lead={jobData} />;
}

function NewQuote({ lead }: { lead?: Lead }) {
  const { createQuote, discardQuote } = useQuoteDetails();
  const { companyV2 } = useCompanyContext();
  const { replaceWith, goBack } = useQuoteNavigation();
  // Made once: a save that seemed to fail may have arrived, and the next one builds on it.
  const [initialState] = useState(() =>
    completeQuote(
      {
        ...(lead && fieldsOfLead(lead)),
        quoteId: generateId(FirestoreCollection.Quotes),
        vatRegistrationNumber: companyV2?.details?.vatRegistrationNumber ?? '',
      },
      new Date(),
    ),
  );
  const { quoteId } = initialState;
  const [sent, setSent] = useState<Quote[]>([]);
  const screenType = lead ? SCREEN_TYPE.Lead : SCREEN_TYPE.Blank;
  const takeBack = () =>
    discardQuote(quoteId, sent).catch(() =>
      showToast({ type: 'error', text1: TOAST_SAVED_QUOTE.DELETE_QUOTE_ERROR }),
    );

  return (
    <QuoteDetails
      isNew
      initialState={initialState}
      onSave={(quote, edits) => {
        setSent([...sent, quote]);
        return createQuote(quote, edits);
      }}
      onSaved={() => replaceWith(SAVED_QUOTE_SCREEN, { quoteId, screenType })}
      onLeave={lead ? () => replaceWith(JOBS_SCREEN) : goBack}
      onDiscard={() => sent.length > 0 && takeBack()}
    />
  );
}

export function ExistingQuote() {
  const { quoteId } = useRoute<ScreenRoute<'Existing Quote'>>().params;
  // A link can open another quote in the same screen, which no navigation of this one may close.
  return <StoredQuote key={quoteId} quoteId={quoteId} />;
}

function StoredQuote({ quoteId }: { quoteId: string }) {
  const { data, hookState, editQuote } = useQuoteDetails(quoteId);
  const { goBack } = useQuoteNavigation();
  const [openedAt] = useState(() => new Date());
  const [isOpen, setIsOpen] = useState(false);

  if (!data) return <NoDocument hookState={hookState} />;
  // An editor that is open gives way by itself, and asks first if it holds unsaved work.
  if (data.converted && !isOpen) return <GiveWayToInvoice invoiceId={quoteId} />;
  if (!isOpen) setIsOpen(true);
  return (
    <QuoteDetails
      initialState={completeQuote(data, openedAt)}
      isInvoice={data.converted}
      onSave={editQuote}
      onSaved={goBack}
      onLeave={goBack}
    />
  );
}
