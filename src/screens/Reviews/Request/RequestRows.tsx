import { Button, type ButtonProps, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { showToast, useHasLasted, useSingleAction } from '@/components';
import { NO_CONTACT_DETAILS_FOR_REVIEW } from '@/config';
import type { Lead, ReviewRequest } from '@/schemas';
import { useToday } from '@/services/clock';
import { EVENT_TYPE } from '@/services/telemetry';
import {
  extractStartOfPostCode,
  type ReviewRequestInput,
  requestedVia,
  restOfFirstDay,
} from '../rules/requests';
import { reportOutcome } from './reportOutcome';

interface RequestProps {
  item: ReviewRequest;
  sendReminder: (id: string) => Promise<void>;
}

function useIsFirstDay(dateCreated: Date) {
  const rest = restOfFirstDay(dateCreated, useToday());
  const isOver = useHasLasted(rest > 0, rest);
  return rest > 0 && !isOver;
}

/** The button of a request's one reminder. */
function useReminder({ item, sendReminder }: RequestProps) {
  // The list hears of the reminder a moment later.
  const [wasSentHere, setWasSentHere] = useState(false);
  const [remind, isWriting] = useSingleAction(() =>
    reportOutcome(sendReminder(item.id), {
      event: EVENT_TYPE.REVIEWS_REMINDER_SENT,
      success: 'The reminder has been sent',
      failure: 'Unable to send a reminder, please try again',
    }).then(setWasSentHere),
  );
  const isSent = item.sent || wasSentHere;
  const isTooSoon = useIsFirstDay(item.dateCreated);

  return {
    label: isSent ? 'Reminder sent' : 'Send reminder',
    variant: isTooSoon ? ('secondary' as const) : ('outline' as const),
    isDisabled: isSent || isWriting || isTooSoon,
    onPress: () => remind(),
  };
}

/** A request on the legacy tab. */
export function RequestsListItem(props: RequestProps) {
  const { item } = props;
  const reminder = useReminder(props);

  return (
    <Row root="request-list-item" id={item.id} {...reminder} variant="secondary">
      <Typography use="bodySMSemiBold">{item.fullName}</Typography>
      <Typography use="labelRegular" style={styles.detail}>
        {`Requested via ${requestedVia(item)}`}
      </Typography>
    </Row>
  );
}

export function RequestsListReviewItem(props: RequestProps) {
  const { item } = props;
  const reminder = useReminder(props);

  return (
    <Row root="request-list-review-item" id={item.id} {...reminder}>
      <RequestListItemText name={item.fullName} />
    </Row>
  );
}

interface LeadProps {
  item: Lead;
  sendReviewRequest: (input: ReviewRequestInput) => Promise<void>;
}

export function RequestsListLeadItem({ item, sendReviewRequest }: LeadProps) {
  const isTooSoon = useIsFirstDay(item.dateCreated);
  const { consumerName: name, consumerDetails, jobId, categoryId, uniqueName } = item;

  // The row stays until the list hears of the stored request, and must not send another meanwhile.
  const [wasRequested, setWasRequested] = useState(false);
  const [request, isWriting] = useSingleAction(() => {
    if (!consumerDetails?.email && !consumerDetails?.phone) {
      return showToast({ type: 'error', text1: NO_CONTACT_DETAILS_FOR_REVIEW });
    }
    const input = { name, ...consumerDetails, jobId, categoryId, uniqueName };
    return reportOutcome(sendReviewRequest(input), {
      event: EVENT_TYPE.REVIEWS_LIST_LEAD_REQUEST_SENT,
      success: 'The review request has been sent',
      failure: 'Unable to send review request, please try again',
    }).then(setWasRequested);
  });

  return (
    <Row
      root="request-list-lead-item"
      id={jobId}
      label="Request"
      variant="secondary"
      isDisabled={wasRequested || isWriting || isTooSoon}
      onPress={() => request()}
    >
      <RequestListItemText name={name} postcode={item.postcode} />
    </Row>
  );
}

const textTestIds = createTestIds('request-list-item-text', { NAME: 'name', POSTCODE: 'postcode' });

const RequestListItemText = ({ name, postcode }: { name: string; postcode?: string }) => (
  <View style={styles.nameLine} testID={textTestIds.ROOT}>
    <Typography use="bodySMSemiBold" style={styles.name} testID={textTestIds.NAME}>
      {name}
    </Typography>
    <Typography use="labelRegular" style={styles.detail} testID={textTestIds.POSTCODE}>
      {extractStartOfPostCode(postcode).toUpperCase()}
    </Typography>
  </View>
);

type RowProps = ButtonProps & { root: string; id: string; children: ReactNode };

const Row = ({ root, id, children, ...button }: RowProps) => (
  <View style={styles.row} testID={`${root}-${id}`}>
    <View style={styles.texts}>{children}</View>
    <Button {...button} size="small" testID={`${root}-button-${id}`} />
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingVertical: spacing(1.5),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
  texts: { flex: 1 },
  nameLine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: spacing(1),
  },
  name: { flexShrink: 1, minWidth: 0 },
  detail: { color: tessal.tokenColorBlueGrey },
}));
