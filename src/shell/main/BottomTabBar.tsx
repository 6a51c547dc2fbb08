/*
 * Draws the row of tabs at the bottom of the phone layout from the state that the tab navigator
 * passes in. Each tab gets an equal share of the window's width, and a line slides along the top
 * edge to the focused one. A press goes out as an event first and only then changes the tab; the
 * new index comes back through the state and moves the line. The bar gives way to the keyboard
 * where the focused screen's options ask for that.
 */
import { createTessalStyles, createTestIds, getTestID } from '@bwk/style';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsKeyboardShown } from '@/components';
import { BottomTabNavigationIcon } from './BottomTabNavigationIcon';

/** Without the inset below it. */
const BOTTOM_TAB_HEIGHT = 65;

const SLIDER_MARGIN = 10;

/**
 * At mass 1 and stiffness 265, a damping below about 32.6 lets the line swing a little past its
 * tab before it rests.
 */
const SPRING_CONFIG = {
  mass: 1,
  damping: 22,
  stiffness: 265,
  overshootClamping: false,
  restDisplacementThreshold: 0.01,
  restSpeedThreshold: 22.41,
  reduceMotion: ReduceMotion.System,
};

/** The red line above the focused tab. */
function Slider({ index, tabWidth }: { index: number; tabWidth: number }) {
  const offset = useSharedValue(index * tabWidth);

  // Runs on a change of width too, so the line finds its tab again after the window is turned or
  // resized.
  useEffect(() => {
    offset.set(withSpring(index * tabWidth, SPRING_CONFIG));
  }, [offset, index, tabWidth]);
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <Animated.View style={[styles.slider, { width: tabWidth - 2 * SLIDER_MARGIN }, position]} />
  );
}

export function BottomTabBar({
  state,
  descriptors,
  navigation,
  isJobsBoardEnabled,
}: BottomTabBarProps & { isJobsBoardEnabled?: boolean }) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const isKeyboardShown = useIsKeyboardShown();

  const focusedRoute = state.routes[state.index];
  const focusedOptions = focusedRoute && descriptors[focusedRoute.key]?.options;
  // The hooks above must run on every render, so this early return can't move up before them.
  if (focusedOptions?.tabBarHideOnKeyboard && isKeyboardShown) return null;

  return (
    <View
      role="navigation"
      style={[styles.bar, { width, height: BOTTOM_TAB_HEIGHT + bottom, paddingBottom: bottom }]}
      testID={getTestID(BottomTabBar.testIds.ROOT)}
    >
      <View style={styles.tabs}>
        <Slider index={state.index} tabWidth={width / state.routes.length} />
        {state.routes.map((route, index) => {
          const options = descriptors[route.key]?.options ?? {};
          // Its kebab-case form also picks the icon in IconSwitch, so a renamed tab needs a
          // matching key there.
          const label = String(options.tabBarLabel ?? options.title ?? route.name);
          const isFocused = index === state.index;

          const press = () => {
            const event = navigation.emit({
              type: 'tabPress',
              target: route.key,
              canPreventDefault: true,
            });
            // A press on the focused tab is still emitted for listeners, but navigates nowhere. A
            // listener that prevents the default keeps the tab from changing.
            if (!isFocused && !event.defaultPrevented) navigation.navigate(route.name);
          };

          return (
            <BottomTabNavigationIcon
              key={label}
              icon={label}
              active={isFocused}
              options={options}
              tabBarBadge={options.tabBarBadge}
              isJobsBoardEnabled={isJobsBoardEnabled}
              onPress={press}
              onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
              testID={getTestID(`${BottomTabBar.testIds.TAB_BASE}-${label}`)}
            />
          );
        })}
      </View>
    </View>
  );
}

BottomTabBar.testIds = createTestIds('tab-bar', { TAB_BASE: 'tab' });

/**
 * The slider's top of -2 lifts it out of the row and onto the bar's border, which is just as
 * thick.
 */
const styles = createTessalStyles(({ palette: { tessal, system } }) => ({
  bar: {
    borderTopWidth: 2,
    borderTopColor: system.tokenLegacyColorBorderDisabled,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  tabs: { flex: 1, flexDirection: 'row' },
  slider: {
    position: 'absolute',
    top: -2,
    left: SLIDER_MARGIN,
    height: 2,
    backgroundColor: tessal.tokenColorPrimaryRed,
  },
}));
