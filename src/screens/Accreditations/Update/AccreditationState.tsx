/*
 * Presents the status of one accreditation on the update screen, in two parts that the page places
 * separately. The header shows logo, name, badge and any date or countdown; the description
 * explains the status in words. Both take the status ready-made from their parent and look it up
 * in the same table, so badge and text cannot disagree about it.
 */
import {
  DocStatusType,
  DocumentStatus,
  type TokenComponents,
  TokenisedText,
  Typography,
} from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { format } from 'date-fns/format';
import { View } from 'react-native';
import type { Accreditation, CompanyAccreditation } from '@/schemas';
import { useToday } from '@/services/clock';
import { AccreditationLogo } from '../parts/AccreditationLogo';
import { AccreditationStatus, daysUntilExpiration } from '../statusRules';
import { ACCREDITATIONS_STATE_DESCRIPTIONS as TEXT } from '../texts';

const { Active, Expired, ExpiresSoon, FurtherActionRequired, PendingReview, Rejected } =
  AccreditationStatus;

/**
 * The Record type demands an entry for every status, so a new one fails to compile until it has a
 * look here. ExpiresSoon and FurtherActionRequired share the badge of Expired, but the header
 * replaces its label with a countdown.
 */
const LOOKS: Record<AccreditationStatus, { badge: DocStatusType; paragraphs: string[] }> = {
  [Active]: { badge: DocStatusType.ACTIVE, paragraphs: [] },
  [PendingReview]: { badge: DocStatusType.PENDING_REVIEW, paragraphs: [TEXT.PENDING_REVIEW] },
  [Rejected]: { badge: DocStatusType.REJECTED, paragraphs: [TEXT.REJECTED] },
  [Expired]: { badge: DocStatusType.EXPIRED, paragraphs: [TEXT.EXPIRED_TOP, TEXT.EXPIRED_BOTTOM] },
  [ExpiresSoon]: { badge: DocStatusType.EXPIRED, paragraphs: [TEXT.EXPIRES_SOON] },
  [FurtherActionRequired]: { badge: DocStatusType.EXPIRED, paragraphs: [] },
};

const headerIds = createTestIds('accreditation-header', { LOGO: 'logo', NAME: 'name' });

interface AccreditationHeaderProps {
  status: AccreditationStatus;
  accreditation: Accreditation;
  companyAccreditation: CompanyAccreditation;
}

export function AccreditationHeader({
  status,
  accreditation: { name, logoFilename, canExpire },
  companyAccreditation: record,
}: AccreditationHeaderProps) {
  const now = useToday();
  // These two statuses show the days left in the badge, for example 12 days. The others pass null,
  // and the plain date below appears only for Active, so a header does not show both.
  const countsDown = status === ExpiresSoon || status === FurtherActionRequired;
  return (
    <View style={styles.header} testID={headerIds.ROOT}>
      <AccreditationLogo fileName={logoFilename} size={88} testID={headerIds.LOGO} />
      <Typography use="subHeader" isCentred style={styles.name} testID={headerIds.NAME}>
        {name}
      </Typography>
      <DocumentStatus
        documentStatus={LOOKS[status].badge}
        labelOverride={
          countsDown ? `Expires in **${daysUntilExpiration(record, now)} days**` : null
        }
      />
      {canExpire && status === Active && record.expiryDate && (
        <Typography use="bodySmall" isMuted isCentred>
          Expiry date: {format(record.expiryDate, 'PPP')}
        </Typography>
      )}
    </View>
  );
}

/**
 * Kept outside the component, so each paragraph gets the same two renderers on every render.
 */
const paragraphComponents: TokenComponents = {
  container: props => <Typography use="bodySmall" {...props} />,
  bold: props => <Typography use="bodySMSemiBold" {...props} />,
};

/** What the status means for the member. */
export function AccreditationStateDescription({
  accreditationName,
  status,
}: {
  accreditationName: string;
  status: AccreditationStatus;
}) {
  // The paragraph text doubles as its React key, so a status must not list the same text twice.
  const { paragraphs } = LOOKS[status];
  // The name goes in through a function because a replacement string gives dollar signs a meaning:
  // a name with $$ would lose one of them. Only the first placeholder in a text is filled. Without
  // paragraphs the view stays in the tree under its testID, but display none keeps it from taking
  // up a gap in the parent's layout.
  return (
    <View
      style={paragraphs.length > 0 ? styles.description : styles.empty}
      testID={`accreditation-state-description-${status.toLowerCase().replaceAll(' ', '-')}`}
    >
      {paragraphs.map(text => (
        <TokenisedText
          key={text}
          value={text.replace('ACCREDITATION_NAME', () => accreditationName)}
          components={paragraphComponents}
        />
      ))}
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  header: { alignItems: 'center', gap: spacing(1), padding: spacing(3) },
  name: { marginTop: spacing(1) },
  description: { gap: spacing(1) },
  empty: { display: 'none' },
}));
