import { Button, InputField, YouTubePreview } from '@bwk/kit';
import { createTessalStyles, createTestIds, spacing } from '@bwk/style';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { VideoSummary } from '@/api';
import { ContentSheet, useIsKeyboardShown, useSingleAction } from '@/components';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { SheetTitle } from '../parts/SheetTitle';
import { showError, showSuccess, succeeds } from '../parts/toasts';
import { readVideoLink } from '../rules/youTubeLinks';
import { useYoutubeData } from './useYoutubeData';

const YOUTUBE_DEBOUNCED_WAIT_TIME = 300;

const YOUTUBE_PREVIEW_STRINGS = {
  TITLE: 'Add YouTube video',
  INPUT_PLACEHOLDER: 'YouTube Video URL',
  SAVE_BUTTON: 'Save',
  CANCEL_BUTTON: 'Cancel',
  TOAST_SUCCESS: 'Video successfully uploaded',
  TOAST_ERROR: 'Error occurred on upload',
};

const testIds = createTestIds('youtube-link-preview', {
  TITLE: 'title',
  INPUT: 'input',
  SAVE_BUTTON: 'save-button',
  CANCEL_BUTTON: 'cancel-button',
  CANCEL_CROSS_BUTTON: 'cancel-cross-button',
});

function useSettledText(text: string) {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), YOUTUBE_DEBOUNCED_WAIT_TIME);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}

interface YoutubeLinkPreviewProps {
  visible: boolean;
  onSubmit: (video: VideoSummary) => Promise<void>;
  onDismiss: () => void;
}

/** The member pastes a link, sees the video, and saves it. */
export function YoutubeLinkPreview({ visible, onSubmit, onDismiss }: YoutubeLinkPreviewProps) {
  const { bottom } = useSafeAreaInsets();
  const isKeyboardShown = useIsKeyboardShown();
  const [text, setText] = useState('');
  const link = useSettledText(text);
  const { id, error } = readVideoLink(link);
  const { video, channel, state } = useYoutubeData(id);

  const [save, isSaving] = useSingleAction(async () => {
    if (!video) return;
    if (!(await succeeds(onSubmit(video)))) return showError(YOUTUBE_PREVIEW_STRINGS.TOAST_ERROR);
    onDismiss();
    showSuccess(YOUTUBE_PREVIEW_STRINGS.TOAST_SUCCESS);
    logEvent(EVENT_TYPE.YOUTUBE_SUBMIT);
  });

  const paddingBottom = Math.max(spacing(2), isKeyboardShown ? 0 : bottom);

  return (
    <ContentSheet
      visible={visible}
      onDismiss={onDismiss}
      sheetProps={{ maxDynamicContentSize: 800 }}
    >
      <SheetTitle
        title={YOUTUBE_PREVIEW_STRINGS.TITLE}
        onClose={onDismiss}
        testID={testIds.TITLE}
        closeTestID={testIds.CANCEL_CROSS_BUTTON}
      />
      <View style={[styles.content, { paddingBottom }]} testID={testIds.ROOT}>
        <InputField
          label={YOUTUBE_PREVIEW_STRINGS.INPUT_PLACEHOLDER}
          placeholder={YOUTUBE_PREVIEW_STRINGS.INPUT_PLACEHOLDER}
          value={text}
          onChangeText={setText}
          error={error}
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          style={{ marginBottom: spacing(error ? 1.5 : 3) }}
          testID={testIds.INPUT}
        />
        <YouTubePreview video={video} channel={channel} state={link && !id ? 'broken' : state} />
        {!isKeyboardShown && (
          <Animated.View entering={FadeIn.duration(150)} style={styles.buttons}>
            <Button
              label={YOUTUBE_PREVIEW_STRINGS.SAVE_BUTTON}
              variant="secondary"
              block
              isDisabled={!video}
              isLoading={isSaving}
              onPress={() => save()}
              testID={testIds.SAVE_BUTTON}
            />
            <Button
              label={YOUTUBE_PREVIEW_STRINGS.CANCEL_BUTTON}
              variant="outlineSecondary"
              block
              onPress={onDismiss}
              testID={testIds.CANCEL_BUTTON}
            />
          </Animated.View>
        )}
      </View>
    </ContentSheet>
  );
}

const styles = createTessalStyles(() => ({
  content: { width: '100%', maxWidth: 440, alignSelf: 'center', padding: spacing(2) },
  buttons: { gap: spacing(1), marginTop: spacing(2) },
}));
