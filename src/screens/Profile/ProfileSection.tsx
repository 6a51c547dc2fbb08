/*
 * Draws one tappable profile card: a row with the title and the word "Change", and under it
 * whatever summary the caller passes as children. The card has no state or navigation of its own;
 * a press anywhere on it just calls onPress.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

interface ProfileSectionProps {
  title: string;
  onPress: () => void;
  children: ReactNode;
  /**
   * Tells the cards apart in tests, since the heading's own test ID is the same on every card.
   */
  buttonTestID: string;
}

/** One part of the profile with its summary. The whole card is the button. */
export const ProfileSection = ({ title, onPress, children, buttonTestID }: ProfileSectionProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    testID={buttonTestID}
  >
    <View style={styles.heading}>
      <Typography use="bodySMSemiBold" style={styles.title} testID="profile_section-header">
        {title}
      </Typography>
      <Typography use="textLinkRegular" style={styles.link}>
        Change
      </Typography>
    </View>
    {children}
  </Pressable>
);

const styles = createTessalStyles(({ palette, spacing }) => ({
  card: { gap: spacing(0.5) },
  pressed: { opacity: 0.5 },
  heading: { flexDirection: 'row', gap: spacing(2) },
  title: { flex: 1, lineHeight: 24 },
  link: { fontSize: 14, lineHeight: 24, color: palette.tessal.tokenColorSystemLinkBlue },
}));
