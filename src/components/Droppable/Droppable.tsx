import type { ReactNode } from 'react';

export interface DroppableProps {
  onDrop: (files: File[]) => void;
}

/** Nothing can be dropped on a phone. */
export const Droppable = (_props: DroppableProps): ReactNode => null;

export const DroppableProvider = ({ children }: { children: ReactNode }) => children;
