/*
 * Provides a wrapping row and columns whose widths are shares of it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const COLUMNS = 4;

type RowProps = { children?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string };

/** A line of the four-column grid. */
export function Row({ children, style, testID }: RowProps) {
  return (
    <View testID={testID} style={[styles.row, style]}>
      {children}
    </View>
  );
}

type ColumnProps = {
  children?: ReactNode;
  /** How many of the four columns it takes. */
  span?: number;
  style?: StyleProp<ViewStyle>;
};

export function Column({ children, span = COLUMNS, style }: ColumnProps) {
  // A span of 1 gives 25%, 3 gives 75%. The caller's style comes later and can replace the width.
  return <View style={[{ width: `${(span / COLUMNS) * 100}%` }, style]}>{children}</View>;
}

/**
 * Columns that add up to more than four continue on the next line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
});
