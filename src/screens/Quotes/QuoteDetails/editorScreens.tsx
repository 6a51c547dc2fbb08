import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { JOBS_SCREEN, SAVED_QUOTE_SCREEN } from '@/config';
import type { Lead } from '@/schemas';
import { useJobDetails } from '@/screens/Jobs';
import { FirestoreCollection, generateId, getHookState } from '@/services/firestore';
import { useCompanyContext } from '@/session';
import { SCREEN_TYPE } from '../constants';
import { useQuoteDetails } from '../hooks/useQuoteDetails';
import { useQuoteNavigation } from '../hooks/useQuoteNavigation';
import { GiveWayToInvoice, NoDocument } from '../parts/standIns';
import { completeQuote, fieldsOfLead } from '../rules/newQuote';
import { QuoteDetails } from './QuoteDetails';

export const BlankQuote = () => <NewQuote />;

export function LeadQuote() {
  const { jobId } = useRoute().params as { jobId: string };
  const { jobData, jobDataLoading } = useJobDetails(jobId);

  if (!jobData) return <NoDocument hookState={getHookState(jobDataLoading, undefined)} />;
  return <NewQuote key={jobId} lead={jobData} />;
}

function NewQuote({ lead }: { lead?: Lead }) {
  const { createQuote, discardQuote } = useQuoteDetails();
  const { companyV2 } = useCompanyContext();
  const { replaceWith, goBack } = useQuoteNavigation();
  const [startedAt] = useState(() => new Date());
  // One id for all attempts: a save that seemed to fail may have arrived.
  const [quoteId] = useState(() => generateId(FirestoreCollection.Quotes));
  const [hasTriedToSave, setHasTriedToSave] = useState(false);

  const vatRegistrationNumber = companyV2?.details?.vatRegistrationNumber ?? '';
  const fields = { ...(lead && fieldsOfLead(lead)), quoteId, vatRegistrationNumber };
  const screenType = lead ? SCREEN_TYPE.Lead : SCREEN_TYPE.Blank;

  return (
    <QuoteDetails
      isNew
      initialState={completeQuote(fields, startedAt)}
      onSave={quote => {
        setHasTriedToSave(true);
        return createQuote(quote);
      }}
      onSaved={() => replaceWith(SAVED_QUOTE_SCREEN, { quoteId, screenType })}
      onLeave={lead ? () => replaceWith(JOBS_SCREEN) : goBack}
      onDiscard={() => hasTriedToSave && discardQuote(quoteId)}
    />
  );
}

export function ExistingQuote() {
  const { quoteId } = useRoute().params as { quoteId: string };
  const { data, hookState, editQuote } = useQuoteDetails(quoteId);
  const { goBack } = useQuoteNavigation();
  const [openedAt] = useState(() => new Date());

  if (!data) return <NoDocument hookState={hookState} />;
  if (data.converted) return <GiveWayToInvoice invoiceId={quoteId} />;
  return (
    <QuoteDetails
      key={quoteId}
      initialState={completeQuote(data, openedAt)}
      onSave={editQuote}
      onSaved={goBack}
      onLeave={goBack}
    />
  );
}
