import type { ReactNode } from 'react';
import { lazyScreen, ScreenLayout } from '@/navigation';
import type { SortableListProps } from './sortableRow';

// The library is large and seldom needed: imported directly, it would load with every start.
const Rows = lazyScreen(async () => (await import('./SortableRows')).SortableRows) as unknown as <
  T,
>(
  props: SortableListProps<T>,
) => ReactNode;

/** Rows that a long press lifts, to be dragged into a new order. */
export function SortableList<T extends { id: string }>(props: SortableListProps<T>) {
  return (
    <ScreenLayout>
      <Rows {...props} />
    </ScreenLayout>
  );
}
