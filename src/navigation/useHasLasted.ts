import { useEffect, useState } from 'react';

/** True once the condition has held for so long; false again as soon as it no longer holds. */
export function useHasLasted(condition: boolean, milliseconds: number): boolean {
  const [hasLasted, setHasLasted] = useState(false);

  useEffect(() => {
    if (!condition) return;
    const timer = setTimeout(() => setHasLasted(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [condition, milliseconds]);

  return condition && hasLasted;
}
