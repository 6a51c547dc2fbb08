import { Button, Icon, IconLabel, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Image, type ImageSourcePropType, Pressable, ScrollView, View } from 'react-native';
import {
  ContactType,
  copyTextToClipboard,
  getMembershipTitle,
  handlePhoneContact,
  showFailureToast,
  showToast,
  toasterErrorConfiguration,
  useSingleAction,
} from '@/components';
import { IS_WEB, MY_MEMBERSHIP_SCREEN, TEL_RETENTION } from '@/config';
import { MembershipProductSizes as Plan } from '@/schemas';
import { logEvent } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { EVENTS, switchParams } from '../events';
import { SwitchParagraph } from '../parts/SwitchParagraph';
import { describeSwitch, isUpgrade, type SwitchablePlan } from '../rules/plans';
import { MEMBERSHIP_SWITCH_STRINGS } from '../texts';
import { requestUpgrade } from '../useMembershipSwitch';

const PICTURES: Record<SwitchablePlan, ImageSourcePropType> = {
  [Plan.Approved]: require('@/assets/images/membership/ApprovedBg.png'),
  [Plan.ORVLLite]: require('@/assets/images/membership/LiteBg.png'),
  [Plan.ORVLStandard]: require('@/assets/images/membership/StandardBg.png'),
  [Plan.ORVLPro]: require('@/assets/images/membership/ProBg.png'),
};

const Scroller = IS_WEB ? ScrollView : BottomSheetScrollView;

const testIds = createTestIds('membership-bottom-sheet', {
  DISMISS: 'dismiss-button',
  REQUEST: 'request-button',
  CALL: 'call-button',
});
const textIds = createTestIds('membership-switch-description', {
  HEADING: 'heading',
  LIST: 'list',
  LIST_ITEM: 'list-item',
  DESCRIPTION: 'description',
  PARAGRAPH: 'description-item',
  NAME: 'membership-name',
});

interface Switch {
  from: SwitchablePlan;
  to: SwitchablePlan;
}

/** Explains a switch. An upgrade is requested in writing, a downgrade by phone. */
export function BottomSheetContent({
  from,
  to,
  tradeId,
  onDismiss,
}: Switch & { tradeId: number; onDismiss: () => void }) {
  const navigation = useNavigation();
  const { companyId } = useUserContext();
  const name = getMembershipTitle(to);
  const isPro = to === Plan.ORVLPro;
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  function leave() {
    logEvent(EVENTS.REQUEST_SUBMITTED, switchParams(from, to));
    // The member may have gone elsewhere while the request was under way, or on to another plan.
    if (!isOpen.current || !navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(MY_MEMBERSHIP_SCREEN);
  }

  const [handleSaveNewRequest, isSending] = useSingleAction(
    () =>
      companyId && requestUpgrade(companyId, { from, to, tradeId }).then(leave, showFailureToast),
  );

  async function callRetention() {
    logEvent(EVENTS.RETENTION_CALLED, switchParams(from, to));
    // A browser can't tell whether its computer has an app for calls.
    if (IS_WEB) {
      const text2 = await copyTextToClipboard(TEL_RETENTION, { disableSnackbar: true }).then(
        () => toasterErrorConfiguration.text2,
        () => undefined,
      );
      showToast({ type: 'info', text1: TEL_RETENTION, text2 });
    }
    await handlePhoneContact(ContactType.call, TEL_RETENTION);
  }

  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel="close"
        onPress={onDismiss}
        style={[styles.close, isPro && styles.darkClose]}
        testID={testIds.DISMISS}
      >
        <Icon
          name="cross"
          size={18}
          color={isPro ? tessal.tokenColorPrimaryWhite : tessal.tokenColorDarkGrey}
        />
      </Pressable>
      <Scroller showsVerticalScrollIndicator={false} style={styles.scroller} testID={testIds.ROOT}>
        <Image
          source={PICTURES[to]}
          resizeMode="cover"
          accessible
          role="img"
          accessibilityLabel={`${name} Membership`}
          style={styles.picture}
          testID={`membership-switch-header-image-${name?.toLowerCase()}-bg-image`}
        />
        <View style={styles.body}>
          <MembershipSwitchDescription from={from} to={to} />
          {isUpgrade(from, to) ? (
            <Button
              label={MEMBERSHIP_SWITCH_STRINGS.BUTTON_LABEL}
              size="small"
              block
              isLoading={isSending}
              onPress={handleSaveNewRequest}
              testID={testIds.REQUEST}
            />
          ) : (
            <Button
              label={MEMBERSHIP_SWITCH_STRINGS.CALL_LABEL}
              size="small"
              block
              onPress={callRetention}
              testID={testIds.CALL}
            />
          )}
        </View>
      </Scroller>
    </>
  );
}

function MembershipSwitchDescription({ from, to }: Switch) {
  const { title, listItems, paragraphs } = describeSwitch(from, to);

  return (
    <View style={styles.description} testID={textIds.ROOT}>
      <Typography use="subHeader" style={styles.heading} testID={textIds.HEADING}>
        {title}
      </Typography>
      {listItems.length > 0 && (
        <View style={styles.list} testID={textIds.LIST}>
          {listItems.map(label => (
            <IconLabel
              key={label}
              icon="check-circle-fill"
              size={20}
              color={tessal.tokenColorSystemGreen}
              label={label}
              iconStyle={styles.check}
              testID={textIds.LIST_ITEM}
            />
          ))}
        </View>
      )}
      <View style={styles.list} testID={textIds.DESCRIPTION}>
        {paragraphs.map(text => (
          <SwitchParagraph
            key={text}
            text={text}
            use="bodySMSemiBold"
            boldVariant="bodySMBold"
            membership={to}
            membershipTestID={textIds.NAME}
            phoneNumber={TEL_RETENTION}
            testID={textIds.PARAGRAPH}
          />
        ))}
      </View>
    </View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  close: {
    position: 'absolute',
    top: spacing(2),
    right: spacing(2),
    zIndex: 1,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: tessal.tokenColorLighterGrey,
  },
  darkClose: { backgroundColor: tessal.tokenColorBlueGrey },
  scroller: { borderTopLeftRadius: spacing(2), borderTopRightRadius: spacing(2) },
  picture: {
    width: '100%',
    height: 212,
    borderTopLeftRadius: spacing(2),
    borderTopRightRadius: spacing(2),
  },
  body: {
    gap: spacing(2),
    padding: spacing(2),
    paddingBottom: spacing(8),
  },
  description: { gap: spacing(1.5) },
  heading: { color: tessal.tokenColorNavyBlue },
  list: { gap: spacing(1) },
  check: { marginRight: spacing(1) },
}));
