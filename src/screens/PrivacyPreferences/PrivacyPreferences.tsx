import { Column, Row, ToggleSwitch, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import { ScrollView, View } from 'react-native';
import { usePrivacySwitches } from './usePrivacySwitches';

const testIds = createTestIds('privacy-preferences', { TEST_TOGGLE: 'test-toggle' });

export function PrivacyPreferences() {
  const { switches, flip } = usePrivacySwitches();

  return (
    <View style={styles.screen} testID={getTestID(testIds.ROOT)}>
      <ScrollView contentContainerStyle={styles.content}>
        <Row style={styles.section}>
          <Column span={4}>
            <Typography use="subHeader" isBranded style={styles.heading}>
              Performance
            </Typography>
            <Typography use="bodySmall" isMuted style={styles.explanation}>
              We collect user data to improve the functioning of our app and your experience using
              it. These include analytical and performance related tools that you can manage below
            </Typography>
            {switches.map(({ tool, name, enabled }) => (
              <View key={tool} style={styles.tool}>
                <Typography use="bodyRegular">{name}</Typography>
                <ToggleSwitch
                  isChecked={enabled}
                  onToggle={() => flip(tool)}
                  accessibilityLabel={name}
                  testID={getTestID(`${testIds.TEST_TOGGLE}-${tool}`)}
                />
              </View>
            ))}
          </Column>
        </Row>
      </ScrollView>
    </View>
  );
}

PrivacyPreferences.testIds = testIds;

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  content: { alignItems: 'center', paddingHorizontal: spacing(3) },
  section: { width: '100%', maxWidth: 800 },
  heading: { marginTop: spacing(2), marginBottom: spacing(0.5) },
  explanation: { marginBottom: spacing(2) },
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing(2),
  },
}));
