import { type TokenComponents, TokenisedText, Typography } from '@bwk/kit';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { useAtom } from 'jotai';
import { useEffect } from 'react';
import { ContentSegment } from '@/components';
import { IS_WEB } from '@/config';
import { profilePictureHintShownAtom } from '@/state';
import { PROFILE_INFO_BOX_TEXT } from '../texts';

const components: TokenComponents = {
  container: props => <Typography use="bodySmall" isInverse {...props} />,
  bold: props => <Typography use="bodySMBold" isInverse {...props} />,
};

/** Tells of dropping files, during the first visit on a device. */
export function ProfileDropInfoBox() {
  const isDesktop = useDesktopMediaQuery();
  const [hasSeenHint, setHasSeenHint] = useAtom(profilePictureHintShownAtom);
  useEffect(() => () => void setHasSeenHint(true), [setHasSeenHint]);

  // Until the device has answered, a box that was seen long ago would flash up.
  if (!IS_WEB || !isDesktop || hasSeenHint !== false) return null;

  return (
    <ContentSegment style={styles.box}>
      <Typography use="bodyMedium" isInverse>
        {PROFILE_INFO_BOX_TEXT.TITLE}
      </Typography>
      <TokenisedText value={PROFILE_INFO_BOX_TEXT.DESCRIPTION} components={components} />
    </ContentSegment>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  box: {
    paddingVertical: spacing(2),
    borderColor: tessal.tokenColorBlueGrey,
    backgroundColor: tessal.tokenColorBlueGrey,
  },
}));
