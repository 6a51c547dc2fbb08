import { createTessalStyles } from '@bwk/style';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { CurrencyInput, readAmount, showToast } from '@/components';

const MAX_RATE = 9999;
/** Where the box swings to, and in how many milliseconds. */
const SHAKE = [
  [-4, 40],
  [4, 80],
  [-4, 80],
  [4, 80],
  [-4, 80],
  [0, 40],
] as const;

interface DailyRateFieldProps {
  label: string;
  /** Whole pounds. */
  rate: number;
  onChange: (rate: number) => void;
}

/** Shakes off whatever isn't a whole number of up to four digits. */
export function DailyRateField({ label, rate, onChange }: DailyRateFieldProps) {
  const offset = useSharedValue(0);
  const shaken = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  function shake() {
    const easing = Easing.elastic(1.5);
    offset.set(
      withSequence(...SHAKE.map(([to, duration]) => withTiming(to, { duration, easing }))),
    );
  }

  function judge(text: string) {
    const amount = readAmount(text);
    if (amount > MAX_RATE) return shake();
    // Without its last sign a half-typed "1,50" would become 150.
    if (Number.isInteger(amount) && !/\.|,$/.test(text)) return onChange(amount);
    shake();
    showToast({ type: 'error', text1: 'Please only enter whole numbers' });
  }

  return (
    <Animated.View style={[styles.box, shaken]}>
      <CurrencyInput
        value={rate > 0 ? `${rate}` : ''}
        fixedValue={0}
        onChange={judge}
        accessibilityLabel={label}
      />
    </Animated.View>
  );
}

const styles = createTessalStyles(({ palette }) => ({
  box: {
    minWidth: 80,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.system.tokenLegacyColorBorderDefault,
  },
}));
