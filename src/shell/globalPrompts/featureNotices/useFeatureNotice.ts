import { useEffect, useState } from 'react';
import { deviceStore } from '@/services/deviceStore';
import { captureException } from '@/services/telemetry';

/** Whether this device still has to show a notice, and how to close it for good. */
export function useFeatureNotice(storageKey: string, isWanted = true) {
  const [isUnseen, setIsUnseen] = useState(false);
  const [isClosed, setIsClosed] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    deviceStore.read(storageKey).then(viewed => setIsUnseen(viewed !== 'true'), captureException);
  }, [storageKey, isWanted]);

  function close() {
    setIsClosed(true);
    deviceStore.write(storageKey, 'true').catch(captureException);
  }

  return { isDue: isUnseen && !isClosed, close };
}
