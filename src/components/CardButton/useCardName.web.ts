import { useId } from 'react';

/** Names the card by its own label, then by its content. */
export function useCardName() {
  const id = useId();
  return {
    card: { id, 'aria-labelledby': `${id} ${id}-content` },
    content: { id: `${id}-content` },
  };
}
