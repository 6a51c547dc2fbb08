/*
 * Shows the menu of a campaign card as a sheet at the bottom and, before a removal, a question in
 * its place. The actions come in through the props and are handed the campaign; the sheet itself
 * holds only whether the question is open. Remove in the menu merely opens the question, and
 * onRemove runs on the second press.
 */
import { Button, type ButtonProps, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, spacing, tessal } from '@bwk/style';
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDeviceMediaQuery } from '@/components';
import { useToday } from '@/services/clock';
import type { ListedCampaign } from '../hooks/fetchCampaigns';
import { layout } from '../parts/layout';
import { isCampaignPaused, isCampaignPending } from '../rules/status';
import { CAMPAIGN_DETAILS } from '../texts';
import type { useCampaignCardOptionsMenu } from './useCampaignCardOptionsMenu';

const { CAMPAIGN_CARD_MENU_OPTIONS: OPTIONS, CAMPAIGN_CARD_REMOVE_CONFIRMATION: CONFIRMATION } =
  CAMPAIGN_DETAILS;

const TEST_IDS = createTestIds('campaign-card-menu-content', {
  EDIT_BUTTON: 'edit-button',
  PAUSE_BUTTON: 'pause-button',
  RESUME_BUTTON: 'resume-button',
  REMOVE_BUTTON: 'remove-button',
  CANCEL_BUTTON: 'cancel-button',
  REMOVE_CONFIRMATION_MODAL: 'remove-confirmation-modal',
  REMOVE_CONFIRMATION_DESCRIPTION: 'remove-confirmation-description',
  REMOVE_CONFIRMATION_ACTION_BUTTON: 'remove-confirmation-button',
  REMOVE_CONFIRMATION_CANCEL_BUTTON: 'remove-confirmation-cancel-button',
});

/**
 * Derived from what the hook returns, so a handler renamed there shows up here as a type error.
 */
type MenuProps = ReturnType<typeof useCampaignCardOptionsMenu> & { campaign: ListedCampaign };

/** A card's options, and the question before a removal. */
export function CampaignCardMenuBottomSheet({
  campaign,
  isSending,
  onEdit,
  onPause,
  onResume,
  onRemove,
  onCancel,
}: MenuProps) {
  // Nothing here sets this back to false: the question is left through onRemove or onCancel, and
  // the state lasts until the sheet unmounts.
  const [isConfirming, setIsConfirming] = useState(false);
  const now = useToday();
  const { top, bottom } = useSafeAreaInsets();
  const width = useDeviceMediaQuery<ViewStyle>({ mobile: styles.fullWidth, tablet: styles.narrow });
  // A category may lack a name; the fallback keeps this a string for the label and the question.
  const name = campaign.category.name ?? '';
  // Shared by both modals, so the question appears where the menu was. The veil pushes the card
  // down, and spacing(2) on top of the inset keeps a gap even where the inset is 0.
  const atBottom = {
    style: [styles.card, width],
    containerStyle: [styles.veil, { paddingTop: top, paddingBottom: bottom + spacing(2) }],
  };

  // This early return has to stay below the hooks, which React needs in the same order on every
  // render.
  if (isConfirming) {
    // The key makes this a new Modal. Without it, React would find the same type in the same place
    // and turn the open menu into the question.
    return (
      <Modal
        key="confirmation"
        visible
        title={CONFIRMATION.TITLE}
        onBack={onCancel}
        testID={TEST_IDS.REMOVE_CONFIRMATION_MODAL}
        {...atBottom}
      >
        <Typography
          isCentred
          style={styles.question}
          testID={TEST_IDS.REMOVE_CONFIRMATION_DESCRIPTION}
        >
          <Typography use="bodyBold">{CONFIRMATION.DESCRIPTION_BOLD(name)}</Typography>
          {` ${CONFIRMATION.DESCRIPTION_REGULAR}`}
        </Typography>
        <Option
          label={OPTIONS.REMOVE}
          textStyle={styles.red}
          onPress={() => onRemove(campaign)}
          testID={TEST_IDS.REMOVE_CONFIRMATION_ACTION_BUTTON}
        />
        <Option
          label={OPTIONS.CANCEL}
          textStyle={layout.black}
          onPress={onCancel}
          testID={TEST_IDS.REMOVE_CONFIRMATION_CANCEL_BUTTON}
        />
      </Modal>
    );
  }

  // A pending campaign gets Edit and Cancel alone. Any other also gets Remove and either Resume or
  // Pause, judged by the current day.
  return (
    <Modal
      visible
      label={name}
      onClose={onCancel}
      onBack={onCancel}
      testID={TEST_IDS.ROOT}
      {...atBottom}
    >
      <Option label={OPTIONS.EDIT} onPress={() => onEdit(campaign)} testID={TEST_IDS.EDIT_BUTTON} />
      {!isCampaignPending(campaign) && (
        <>
          {isCampaignPaused(campaign, now) ? (
            <Option
              label={OPTIONS.RESUME}
              isDisabled={isSending}
              onPress={() => onResume(campaign)}
              testID={TEST_IDS.RESUME_BUTTON}
            />
          ) : (
            <Option
              label={OPTIONS.PAUSE}
              onPress={() => onPause(campaign)}
              testID={TEST_IDS.PAUSE_BUTTON}
            />
          )}
          <Option
            label={OPTIONS.REMOVE}
            textStyle={styles.red}
            isDisabled={isSending}
            onPress={() => setIsConfirming(true)}
            testID={TEST_IDS.REMOVE_BUTTON}
          />
        </>
      )}
      <Option
        label={OPTIONS.CANCEL}
        textStyle={layout.black}
        onPress={onCancel}
        testID={TEST_IDS.CANCEL_BUTTON}
      />
    </Modal>
  );
}

/**
 * textStyle is taken out to give it a default, link blue. The other props are spread last, so a
 * caller can override block, variant or style.
 */
const Option = ({ textStyle = layout.linkBlue, ...button }: ButtonProps) => (
  <View style={styles.option}>
    <Button block variant="inverse" style={styles.button} textStyle={textStyle} {...button} />
  </View>
);

/**
 * The card has no padding and clips its content, so the options' top borders run from edge to edge
 * as dividers. The narrow card takes 80% of the available width until that reaches 500, at 625.
 */
const styles = createTessalStyles(() => ({
  veil: { justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: spacing(2) },
  card: { margin: 0, padding: 0, overflow: 'hidden' },
  fullWidth: { width: '100%' },
  narrow: { width: '80%', maxWidth: 500 },
  question: { marginTop: spacing(1), marginBottom: spacing(3), marginHorizontal: spacing(3) },
  option: { alignSelf: 'stretch', borderTopWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  button: { paddingVertical: spacing(2), borderRadius: 0 },
  red: { color: tessal.tokenColorPrimaryRed },
}));
