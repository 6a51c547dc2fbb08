import type { ReactNode } from 'react';

export const ROW_THUMBNAIL = { width: 100, height: 100 };

export interface SortableListProps<T> {
  records: T[];
  /** Gets the ids of all the records in their new order. */
  onReorder: (order: string[]) => void;
  renderThumbnail: (record: T) => ReactNode;
  renderTexts: (record: T) => ReactNode;
  rowTestID: string;
}
