import { useEffect, useState } from 'react';

/** Whether a truthy value has stayed the same for so long. The time starts afresh with a new one. */
export function useHasLasted(value: unknown, milliseconds: number): boolean {
  const [lasting, setLasting] = useState<{ value: unknown }>();

  useEffect(() => {
    if (!value) return;
    const timer = setTimeout(() => setLasting({ value }), milliseconds);
    return () => {
      clearTimeout(timer);
      setLasting(undefined);
    };
  }, [value, milliseconds]);

  return !!value && lasting?.value === value;
}
