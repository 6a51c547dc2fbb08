/*
 * Shows a document's status as a coloured icon with a short label. The status picks a fixed look
 * from a table, and the caller may replace the words but not the icon or its colour. Drawing is
 * left to IconLabel.
 */
import { createTessalStyles, createTestIds, palette } from '@bwk/style';
import { View } from 'react-native';
import type { IconName } from '../Icon/Icon';
import { IconLabel } from '../IconLabel/IconLabel';

export enum DocStatusType {
  ACTIVE = 'active',
  EXPIRED = 'expired',
  NO_ACTIVE_POLICY = 'no-active-policy',
  UNKNOWN = 'unknown',
  PENDING_APPROVAL = 'pending-approval',
  PENDING_REVIEW = 'pending-review',
  REJECTED = 'rejected',
  UNVERIFIED = 'unverified',
  UPLOAD_REJECTED = 'upload-rejected',
}

type StatusLook = { icon: IconName; label: string; color: string };

const { tessal } = palette;
/**
 * Shared by two statuses, so an unknown document looks just like one without an active policy.
 */
const noActivePolicy: StatusLook = {
  icon: 'close-circle-fill',
  label: 'No active policy',
  color: tessal.tokenColorPrimaryRed,
};

/**
 * The Record type makes the compiler demand a look for every status, so a new enum member needs an
 * entry here. REJECTED and UPLOAD_REJECTED share their words and colour and differ only in the
 * icon.
 */
const looks: Record<DocStatusType, StatusLook> = {
  [DocStatusType.ACTIVE]: {
    icon: 'check-circle-fill',
    label: 'Active',
    color: tessal.tokenColorSystemGreen,
  },
  [DocStatusType.EXPIRED]: {
    icon: 'warning-circle-fill',
    label: 'Expired',
    color: tessal.tokenColorSystemOrange,
  },
  [DocStatusType.NO_ACTIVE_POLICY]: noActivePolicy,
  [DocStatusType.UNKNOWN]: noActivePolicy,
  [DocStatusType.PENDING_APPROVAL]: {
    icon: 'clock-fill',
    label: 'Pending approval',
    color: tessal.tokenColorPrimaryBlue,
  },
  [DocStatusType.PENDING_REVIEW]: {
    icon: 'clock-fill',
    label: 'Pending review',
    color: tessal.tokenColorPrimaryBlue,
  },
  [DocStatusType.REJECTED]: {
    icon: 'close-circle-fill',
    label: 'Rejected',
    color: tessal.tokenColorPrimaryRed,
  },
  [DocStatusType.UNVERIFIED]: {
    icon: 'warning-circle-fill',
    label: 'Unverified',
    color: tessal.tokenColorSystemOrange,
  },
  [DocStatusType.UPLOAD_REJECTED]: {
    icon: 'warning-circle-fill',
    label: 'Rejected',
    color: tessal.tokenColorPrimaryRed,
  },
};

/**
 * Null and undefined both mean the standard label.
 */
type DocumentStatusProps = { documentStatus: DocStatusType; labelOverride?: string | null };

const testIds = createTestIds('doc-status', { ICON: 'icon' });

export function DocumentStatus({ documentStatus, labelOverride }: DocumentStatusProps) {
  // A string from outside the enum has no entry, and destructuring it would throw, so convert
  // unchecked data before it gets here.
  const { icon, label, color } = looks[documentStatus];

  return (
    <View testID={testIds.ROOT} style={styles.column}>
      <IconLabel
        testID={testIds.ICON}
        icon={icon}
        size={15}
        color={color}
        label={labelOverride ?? label}
        labelTextStyle={styles.label}
        iconStyle={styles.icon}
        style={styles.row}
      />
    </View>
  );
}

DocumentStatus.testIds = testIds;

/**
 * The label has a navy of its own, while the status colour is passed to IconLabel separately.
 */
const styles = createTessalStyles(() => ({
  column: { justifyContent: 'center' },
  row: { justifyContent: 'center' },
  icon: { marginRight: 6 },
  label: { fontSize: 12, lineHeight: 18, color: tessal.tokenColorNavyBlue },
}));
