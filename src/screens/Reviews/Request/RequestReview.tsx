import { Button } from '@bwk/kit';
import { TapShield } from '@bwk/kit/overlay';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { FormPage, PageFooter } from '@/components';
import { useSettled } from '@/navigation';
import { useSendReviewRequest } from '@/screens/Jobs';
import { useFeatureFlag } from '@/state';
import { requestKey } from '../rules/requests';
import { RequestForm } from './RequestForm';
import { RequestsListItem, RequestsListLeadItem, RequestsListReviewItem } from './RequestRows';
import { ReviewsCopyYourLink } from './ReviewsCopyYourLink';
import { Section } from './Section';
import { DOCUMENTS_PER_PAGE, useRequestReview, useReviewRequestsData } from './useRequestReview';

const REMIND_CUSTOMERS_COPY = 'Send a request';
const REMIND_CUSTOMERS_SUBHEADER_COPY =
  'Request a review from your Brindlewick customers directly via email/SMS';

/** The Request tab; for a member without reviews it is the whole screen. */
export function RequestReview() {
  const hasLeads = useSettled(useFeatureFlag('enable_request_review_list'));

  return (
    <FormPage
      keyboardDismissMode="interactive"
      style={styles.page}
      contentContainerStyle={styles.content}
      testID="request-review"
    >
      {hasLeads ? <RequestReviewV2 /> : <LegacyRequestReview />}
    </FormPage>
  );
}

function RequestReviewV2() {
  const isWide = useDesktopMediaQuery();
  const { data, nextPage, loadMore, sendReviewRequest, sendReminder } = useRequestReview();

  return (
    <>
      <ReviewsCopyYourLink isWide={isWide} />
      <Section
        title={REMIND_CUSTOMERS_COPY}
        description={REMIND_CUSTOMERS_SUBHEADER_COPY}
        isWide={isWide}
        testID="requests-list-header"
      >
        {data.map(row =>
          row.type === 'request' ? (
            <RequestsListReviewItem
              key={`request-${requestKey(row.data)}`}
              item={row.data}
              sendReminder={sendReminder}
            />
          ) : (
            <RequestsListLeadItem
              key={`lead-${row.data.jobId}`}
              item={row.data}
              sendReviewRequest={sendReviewRequest}
            />
          ),
        )}
        {/* A lead's row goes once its customer has been asked, and the next one takes its place. */}
        <TapShield key={data.map(row => (row.type === 'lead' ? row.data.jobId : '')).join()} />
        {nextPage === 'failed' && <PageFooter nextPage={nextPage} onRetry={loadMore} />}
        {(nextPage === 'some' || nextPage === 'loading') && (
          <Button
            label="Show more"
            variant="outline"
            block
            isLoading={nextPage === 'loading'}
            onPress={loadMore}
          />
        )}
      </Section>
      <RequestForm sendReviewRequest={sendReviewRequest} isWide={isWide} />
    </>
  );
}

/** The form first, then the ten newest requests; no leads. */
function LegacyRequestReview() {
  const { rows } = useReviewRequestsData(DOCUMENTS_PER_PAGE);
  const { sendReviewRequest, sendReminder } = useSendReviewRequest();

  return (
    <>
      <RequestForm
        sendReviewRequest={({ name, email, phone }) => sendReviewRequest(name, email, phone)}
      />
      <ReviewsCopyYourLink />
      <Section
        title="Remind your customers"
        description="Send a reminder to your customers if they haven't reviewed you already"
      >
        {rows?.map(item => (
          <RequestsListItem key={requestKey(item)} item={item} sendReminder={sendReminder} />
        ))}
      </Section>
    </>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  page: { flex: 1, backgroundColor: tessal.tokenColorLightBlue },
  content: { paddingBottom: 100 },
}));
