/*
 * Shows the small labelling parts of the kit together with its radio controls. Variant names are
 * mapped to one pill each and double as the pill's text, so a pill can be matched to its prop by
 * reading it. The page has a single piece of state, the choice in the radio group; the rest is
 * fixed.
 */
import {
  BulletList,
  HighlightedLabel,
  HighlightedLabelIcon,
  RadioButton,
  RadioGroup,
  StatusPill,
  StatusPillV2,
} from '@bwk/kit';
import { CheckCircleFill } from '@bwk/kit/iconography';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

export function Labels() {
  // Undefined means that no time has been chosen, which is how the group starts. Each option uses
  // its label as its value, so pressing Evening stores 'Evening'.
  const [time, setTime] = useState<string>();

  // The V2 sample crosses three looks with four variants, which makes twelve pills in three rows;
  // an index is enough as key because the looks never change order. `as const` keeps the names as
  // literal types, where a plain array would widen them to `string`. In the second bullet only the
  // middle segment names a typography, so it alone becomes a nested text element.
  return (
    <>
      <Sample title="StatusPill">
        <View style={styles.row}>
          {(['default', 'info', 'success', 'warning', 'attention'] as const).map(variant => (
            <StatusPill key={variant} variant={variant} label={variant} />
          ))}
          <StatusPill variant="success" label="With icon" iconStartName="check-circle-fill" />
        </View>
      </Sample>
      <Sample title="StatusPillV2: plain, inverted, small">
        {[{}, { inverted: true, icon: CheckCircleFill }, { size: 'small' as const }].map(
          (look, index) => (
            <View key={index} style={styles.row}>
              {(['default', 'primary', 'success', 'neutral'] as const).map(variant => (
                <StatusPillV2 key={variant} variant={variant} label={variant} {...look} />
              ))}
            </View>
          ),
        )}
      </Sample>
      <Sample title="HighlightedLabel">
        <HighlightedLabel type="error" label="Your card was **declined**" />
        <HighlightedLabel
          type="warning"
          label="Your certificate **runs out** in 12 days. Upload the new one before then to stay listed."
          leftAdornment={() => <HighlightedLabelIcon name="warning-circle-fill" />}
        />
        <HighlightedLabel
          type="info"
          fullWidth
          label="Full width"
          rightAdornment={() => <HighlightedLabelIcon name="info-fill" />}
        />
      </Sample>
      <Sample title="BulletList">
        <BulletList
          list={[
            [{ value: 'A plain line' }],
            [
              { value: 'A line that runs on over ' },
              { value: 'emphasised words', typographyVariant: 'bodyBold' },
              { value: ' and on to the next row, where it lines up with the text above' },
            ],
          ]}
        />
      </Sample>
      <Sample title="RadioGroup">
        <RadioGroup
          accessibilityLabel="Best time to call"
          options={['Morning', 'Afternoon', 'Evening'].map(label => ({ label, value: label }))}
          value={time}
          onChange={setTime}
        />
      </Sample>
      <Sample title="RadioButton">
        <RadioButton
          isChecked
          label="On its own, with a label that takes more than a single line"
        />
      </Sample>
    </>
  );
}

/**
 * Wrapping lets a row of pills continue on the next line on a narrow screen.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
