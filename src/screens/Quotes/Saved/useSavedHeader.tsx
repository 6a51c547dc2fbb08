import { TextLink } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { IS_WEB } from '@/config';
import { SAVED_COPY } from '../texts';

/** Names the screen after its document. On a phone, "Done" is the way out. */
export function useSavedHeader(title: string | undefined, onDone: () => void) {
  const navigation = useNavigation();

  useEffect(() => {
    // Without a title the screen's own name shows.
    navigation.setOptions({ title: title || undefined });
  }, [navigation, title]);

  const handleDone = useEffectEvent(onDone);
  useEffect(() => {
    if (IS_WEB) return;
    const onPress = () => handleDone();
    navigation.setOptions({
      headerRight: () => (
        <TextLink label={SAVED_COPY.DONE} onPress={onPress} hitSlop={12} labelStyle={styles.done} />
      ),
    });
  }, [navigation]);
}

const styles = createTessalStyles(({ palette }) => ({
  done: { color: palette.tessal.tokenColorSystemLinkBlue },
}));
