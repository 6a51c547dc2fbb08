import { Icon, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { applyAlpha, WebScreen } from '@/components';
import { leadPricingUrl } from '../../parts/addresses';
import { layout } from '../../parts/layout';
import { CAMPAIGN_DETAILS } from '../../texts';

const TEXTS = CAMPAIGN_DETAILS.SET_MONTHLY_BUDGET;
const PROMPT_IDS = createTestIds('campaign-details-lead-price-prompt', { LINK: 'link' });
const MODAL_IDS = createTestIds('campaign-details-lead-price-info-modal', { CLOSE: 'close' });

/** A note on lead prices, whose link opens the article about them in a sheet. */
export function LeadPricingPrompt() {
  const [isVisible, setIsVisible] = useState(false);

  return (
    <View style={styles.prompt} testID={PROMPT_IDS.ROOT}>
      <Typography use="bodySMRegular">{TEXTS.LEAD_PRICING_PROMPT_TITLE}</Typography>
      <Pressable role="button" onPress={() => setIsVisible(true)} testID={PROMPT_IDS.LINK}>
        <Typography use="bodySMSemiBold" style={layout.linkBlue}>
          {TEXTS.LEAD_PRICING_PROMPT_LINK}
        </Typography>
      </Pressable>
      <LeadPricingModal isVisible={isVisible} onClose={() => setIsVisible(false)} />
    </View>
  );
}

function LeadPricingModal({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const { height } = useWindowDimensions();

  return (
    <Modal
      visible={isVisible}
      label={TEXTS.LEAD_PRICING_PROMPT_LINK}
      onBack={onClose}
      style={[styles.sheet, { height: height * 0.8 }]}
      containerStyle={styles.veil}
      testID={MODAL_IDS.ROOT}
    >
      <Pressable
        role="button"
        aria-label="close"
        onPress={onClose}
        style={styles.close}
        testID={MODAL_IDS.CLOSE}
      >
        <Icon name="cross" size={18} />
      </Pressable>
      <WebScreen uri={leadPricingUrl} disableDomainRestriction safeAreaEdges={[]} />
    </Modal>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  prompt: {
    alignItems: 'flex-start',
    gap: spacing(0.5),
    padding: spacing(2),
    borderRadius: spacing(0.5),
    // On a stronger tint the link would be hard to read.
    backgroundColor: applyAlpha(tessal.tokenColorSystemLinkBlue, 0.04),
  },
  veil: { justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    alignItems: 'stretch',
    margin: 0,
    padding: 0,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  close: { alignSelf: 'flex-end', padding: spacing(2) },
}));
