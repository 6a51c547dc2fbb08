interface LayerProps {
  id: string;
  type: 'fill' | 'line';
  source: string;
  'source-layer': string;
  paint: Record<string, string | number>;
  filter?: string[];
}

export const Layer = (_props: LayerProps) => null;
