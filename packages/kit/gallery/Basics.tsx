import {
  Column,
  DepressableSurface,
  Icon,
  type IconName,
  ProgressBar,
  Row,
  Skeleton,
  Typography,
  type TypographyStyleName,
} from '@bwk/kit';
import { palette } from '@bwk/style';
import { StyleSheet, View } from 'react-native';
import { glyphs } from '../src/Icon/glyphs';
import { textStyles } from '../src/Typography/textStyles';
import { Sample } from './Sample';

export function Basics() {
  return (
    <>
      <Sample title="Icon">
        <View style={styles.glyphs}>
          {(Object.keys(glyphs) as IconName[]).map(name => (
            <View key={name} style={styles.glyph}>
              <Icon name={name} size={32} />
              <Typography use="captionSmall" isCentred>
                {name}
              </Typography>
            </View>
          ))}
        </View>
      </Sample>
      <Sample title="Typography">
        {(Object.keys(textStyles) as TypographyStyleName[]).map(name => (
          <Typography key={name} useVariant={name}>
            {name}: Vetted trades near you
          </Typography>
        ))}
      </Sample>
      <Sample title="Typography: colours">
        <Typography isBranded>Branded</Typography>
        <Typography isBrandedSecondary>Branded secondary</Typography>
        <Typography isMuted>Muted</Typography>
        <Typography isDisabled>Disabled</Typography>
        <Typography isCentred>Centred</Typography>
        <Typography numberOfLines={1}>
          A line that is far too long for the room it has is cut at its end, and an ellipsis says
          that there was more to read
        </Typography>
      </Sample>
      <Sample title="ProgressBar">
        {[0, 0.2, 0.65, 1].map(progress => (
          <ProgressBar key={progress} progress={progress} />
        ))}
        <ProgressBar
          progress={0.5}
          color={palette.tessal.tokenColorSystemGreen}
          containerStyle={{ height: 12 }}
        />
      </Sample>
      <Sample title="Skeleton">
        <Skeleton width={93} height={24} innerStyle={{ borderRadius: 30 }} />
        <Skeleton width={280} height={48} />
      </Sample>
      <Sample title="Row, Column and DepressableSurface">
        <Row>
          <Column span={1}>
            <DepressableSurface
              accessibilityLabel="Add a logo"
              onPress={() => {}}
              style={styles.surface}
            >
              <Icon name="camera" />
            </DepressableSurface>
          </Column>
          <Column span={3}>
            <Typography>Three of four columns</Typography>
          </Column>
        </Row>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  glyphs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  glyph: { width: 84, alignItems: 'center' },
  surface: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.tessal.tokenColorLighterGrey,
  },
});
