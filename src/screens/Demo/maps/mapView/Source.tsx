import type { ReactNode } from 'react';

interface SourceProps {
  id: string;
  type: 'vector';
  url: string;
  promoteId: string;
  children: ReactNode;
}

export const Source = (_props: SourceProps) => null;
