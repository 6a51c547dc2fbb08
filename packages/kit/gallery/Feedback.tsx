/*
 * Shows the parts of the kit that report a state back to the user, each group under its own Sample
 * heading. The page keeps no state: every variant is drawn from fixed props, so what you see
 * depends only on the literals here. Lists of states are mapped to one component each, and the two
 * pictures in the last preview are generated in the code, so they need no network.
 */
import { FileUpload, RatingBreakdown, TextStrengthBox, YouTubePreview } from '@bwk/kit';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

/**
 * Stands in for handlers so the retry and remove buttons can be shown; pressing them changes
 * nothing on the page.
 */
const nothing = () => {};
/**
 * Spread into each of the five strength boxes, so they differ only in `textStrength`, 0 to 4.
 */
const prompts = {
  emptyPrompt: 'Tell homeowners what you do',
  weakestPrompt: 'Good start, keep going',
  weakPrompt: 'Nearly there: add what makes your work stand out',
  strongPrompt: 'Great description',
  maximumPrompt: 'That is more than fits',
};

export function Feedback() {
  return (
    <>
      <Sample title="TextStrengthBox">
        {[0, 1, 2, 3, 4].map(textStrength => (
          <TextStrengthBox
            key={textStrength}
            textStrength={textStrength}
            style={styles.strength}
            {...prompts}
          />
        ))}
      </Sample>
      <Sample title="RatingBreakdown">
        <RatingBreakdown
          ratingComponents={[
            { name: 'Quality of work', score: '9.8' },
            { name: 'Courtesy', score: '10' },
            { name: 'Tidiness', score: '4.5' },
          ]}
        />
      </Sample>
      <Sample title="FileUpload: running, failed, done">
        <FileUpload
          title="certificate.pdf"
          summary="1.2 MB"
          showProgress
          progress={0.4}
          showRemoveButton
          onPressRemove={nothing}
        />
        <FileUpload
          title="public-liability-insurance-certificate-2026-final-signed-copy.pdf"
          summary="4.8 MB"
          errorText="Unable to upload document"
          showRetryButton
          onPressRetry={nothing}
          showRemoveButton
          onPressRemove={nothing}
        />
        <FileUpload title="certificate.pdf" summary="Uploaded 3 March" />
      </Sample>
      <Sample title="YouTubePreview">
        <View style={styles.previews}>
          {(['default', 'loading', 'broken'] as const).map(state => (
            <View key={state} style={styles.preview}>
              <YouTubePreview state={state} />
            </View>
          ))}
          <View style={styles.preview}>
            <YouTubePreview
              video={{ thumbnailUrl: picture('#0058A2'), title: 'How we build a loft conversion' }}
              channel={{ avatarUrl: picture('#D10A38') }}
            />
          </View>
        </View>
      </Sample>
    </>
  );
}

/**
 * Builds a plain 160 by 90 rectangle as a data URI. The encoding is needed because a raw `#` would
 * start a URL fragment and cut the picture short: `#0058A2` goes in as `%230058A2`. Being a
 * `const` below its user is fine, as Feedback calls it while rendering, after the module has
 * loaded.
 */
const picture = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="90"><rect width="160" height="90" fill="${colour}"/></svg>`,
  )}`;

const styles = StyleSheet.create({
  strength: { marginTop: 24 },
  previews: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  preview: { width: 300 },
});
