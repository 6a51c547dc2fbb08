/*
 * Shows a banner about the end of the trial, with a link that opens a sheet with the explanation.
 * One flag in the banner decides whether the sheet is mounted, and the sheet clears it through
 * onClose. Banner and sheet each log their own view.
 */
import { Typography } from '@bwk/kit';
import { PressableText } from '@bwk/kit/Pressable';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { View } from 'react-native';
import { useLogEffect } from '@/components';
import { EVENT_TYPE } from '@/services/telemetry';
import { Paragraph } from '../parts/Paragraph';
import { Sheet } from '../parts/Sheet';
import { JOBS_BOARD, OPPORTUNITIES_TRIAL_END_MODAL } from '../texts';

export function CarpenterTrialEndsBanner() {
  const [isExplaining, setIsExplaining] = useState(false);
  // The first part is drawn bold, the second in the normal weight. JSX drops the line breaks
  // between them and the link, so any space there must be part of the texts.
  const [news, comfort] = JOBS_BOARD.CARPENTER_TRIAL_ENDS_BANNER_MESSAGE;
  // The empty dependency list ties the event to mounting, so opening and closing the sheet does
  // not log the banner again.
  useLogEffect(EVENT_TYPE.JOBS_BOARD_TRIAL_END_BANNER_VIEW, {}, []);

  return (
    <View style={styles.banner}>
      <Typography use="bodySmall" isInverse>
        <Typography use="bodySMBold" isInverse>
          {news}
        </Typography>
        {comfort}
        <PressableText role="link" onPress={() => setIsExplaining(true)} style={styles.link}>
          Learn more
        </PressableText>
      </Typography>
      {isExplaining && <OpportunitiesTrialEndModal onClose={() => setIsExplaining(false)} />}
    </View>
  );
}

/**
 * Mounted anew for each opening, so each one logs a view. The first run of a paragraph serves as
 * its key, so no two paragraphs may begin with the same run.
 */
function OpportunitiesTrialEndModal({ onClose }: { onClose: () => void }) {
  useLogEffect(EVENT_TYPE.JOBS_BOARD_LEARN_MORE_BANNER_VIEW, {}, []);

  return (
    <Sheet title={OPPORTUNITIES_TRIAL_END_MODAL.MODAL_TITLE} onClose={onClose}>
      <View style={styles.paragraphs}>
        {OPPORTUNITIES_TRIAL_END_MODAL.INFO_TEXT.map(runs => (
          <Paragraph key={runs[0]} runs={runs} use="bodySmall" bold="bodySMSemiBold" />
        ))}
      </View>
    </Sheet>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  banner: {
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    backgroundColor: palette.tessal.tokenColorNavyBlue,
  },
  link: { textDecorationLine: 'underline' },
  paragraphs: { gap: spacing(1) },
}));
