import { Button } from '@bwk/kit';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { View } from 'react-native';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';

const REQUEST_REVIEW_COPY = 'Request more reviews';

export function RequestReviewSection({ onPress }: { onPress: () => void }) {
  const isWide = useDesktopMediaQuery();

  function requestMore() {
    logEvent(EVENT_TYPE.REVIEWS_REQUEST_MORE);
    onPress();
  }

  return (
    <View style={!isWide && styles.band}>
      <Button
        label={REQUEST_REVIEW_COPY}
        variant="secondary"
        size="small"
        block
        onPress={requestMore}
      />
    </View>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  band: {
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
}));
