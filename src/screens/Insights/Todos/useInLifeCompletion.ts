import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { STORAGE_KEY_IN_SHOW_LIFE_OPTIMISATION_COMPLETED } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { companyKey } from './companyKey';

const useKey = () =>
  companyKey(STORAGE_KEY_IN_SHOW_LIFE_OPTIMISATION_COMPLETED, useUserContext().companyId);

/** Only a member who was shown the optimisation to-dos is praised for doing them. */
export function useRememberInLifeTodosShown() {
  const key = useKey();
  useEffect(() => {
    deviceStore.write(key, 'true').catch(() => {});
  }, [key]);
}

/** Whether the praise for the finished to-dos is due. It stays so until the member presses "OK". */
export function useInLifeCompletion(userIsOptimised: boolean) {
  const key = useKey();
  const [isDue, setIsDue] = useState(false);

  useFocusEffect(
    useCallback(() => {
      if (!userIsOptimised) return;
      let isWanted = true;
      deviceStore.read(key).then(
        stored => isWanted && stored === 'true' && setIsDue(true),
        () => {},
      );
      return () => {
        isWanted = false;
      };
    }, [key, userIsOptimised]),
  );

  function acknowledge() {
    setIsDue(false);
    deviceStore.write(key, 'false').catch(captureException);
  }

  return { isDue, acknowledge };
}
