import { Button } from '@bwk/kit';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

const variants = [
  'primary',
  'secondary',
  'tertiary',
  'outline',
  'outlineSecondary',
  'outlineMuted',
  'inverse',
  'muted',
] as const;

export function Buttons() {
  return (
    <>
      {variants.map(variant => (
        <Sample key={variant} title={variant}>
          <View style={[styles.row, variant === 'inverse' && styles.dark]}>
            <Button variant={variant} label="Accept job" onPress={() => {}} />
            <Button variant={variant} label="Search" iconStart="magnifying-glass" />
            <Button variant={variant} label="Sending" isLoading />
            <Button variant={variant} label="Not yet" iconStart="info" isDisabled />
            <Button variant={variant} label="Small" size="small" />
          </View>
        </Sample>
      ))}
      <Sample title="block, and a long label">
        <Button block label="Save" />
        <Button
          variant="secondary"
          iconStart="upload"
          label="Upload your public liability insurance certificate and the schedule that came with it"
        />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' },
  dark: { backgroundColor: '#00112C', padding: 12 },
});
