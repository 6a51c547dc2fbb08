import { Icon, Typography } from '@bwk/kit';
import { alpha, createTessalStyles, tessal } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { ContactType, formatPhoneNumber, handlePhoneContact } from '@/components';
import { IS_WEB, TEL_SALES_TEAM } from '@/config';
import type { MembershipProductSizes } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { EVENTS } from '../events';

export function callSales(currentTier?: MembershipProductSizes) {
  logEvent(EVENTS.SALES_CALLED, { currentTier });
  void handlePhoneContact(ContactType.call, TEL_SALES_TEAM);
}

/** The sales team's number, which a phone calls at a press. */
export function PhoneNumberCTA({ label, handleCall }: { label: string; handleCall: () => void }) {
  const content = (
    <>
      <View style={styles.icon}>
        <Icon name="phone-fill" size={38} color={tessal.tokenColorPrimaryWhite} />
      </View>
      <View style={styles.texts}>
        <Typography use={IS_WEB ? 'captionSmall' : 'caption'}>{label}</Typography>
        <Typography useVariant="subHeader" isBranded>
          {formatPhoneNumber(TEL_SALES_TEAM)}
        </Typography>
      </View>
    </>
  );

  return IS_WEB ? (
    <View style={styles.box} testID="phone-number-cta-web">
      {content}
    </View>
  ) : (
    <Pressable role="button" onPress={handleCall} style={styles.box} testID="phone-number-cta">
      {content}
    </Pressable>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    padding: spacing(1.5),
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryWhite,
    boxShadow: `0 2px 8px ${alpha(palette.system.tokenLegacyColorShadowDefault, 0.16)}`,
  },
  icon: {
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: spacing(1),
    backgroundColor: tessal.tokenColorPrimaryBlue,
  },
  texts: { flex: 1 },
}));
