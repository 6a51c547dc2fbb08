/*
 * Shows the disclaimer below an accreditation, in one wording for an active one and another for
 * everything else.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { View } from 'react-native';
import { AccreditationStatus } from '../statusRules';
import { ACCREDITATIONS_DISCLAIMER } from '../texts';

export function AccreditationDisclaimer({
  accreditationStatus,
}: {
  accreditationStatus?: AccreditationStatus;
}) {
  // Only Active itself gets the active wording. ExpiresSoon falls under the other one, and so does
  // a missing status, which the optional prop allows.
  return (
    <View style={styles.block}>
      <Typography use="bodySMSemiBold">{ACCREDITATIONS_DISCLAIMER.HEADER}</Typography>
      <Typography
        use="labelRegular"
        isMuted
        testID="accreditations-disclaimer-disclaimer-description"
      >
        {accreditationStatus === AccreditationStatus.Active
          ? ACCREDITATIONS_DISCLAIMER.DESCRIPTION_ACTIVE
          : ACCREDITATIONS_DISCLAIMER.DESCRIPTION_NOT_ACTIVE}
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ block: { gap: spacing(1) } }));
