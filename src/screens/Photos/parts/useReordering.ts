import { useState } from 'react';
import { useSingleAction } from '@/components';
import { idsOf, mergeOrder, sortAccordingToOrderArray } from '../rules/lists';
import { showError, showSuccess, succeeds } from './toasts';

/** An order that the member has dragged, until they save it. The records themselves stay live. */
export function useReordering<T extends { id: string }>(
  records: T[],
  saveOrder: (ids: string[]) => Promise<void>,
  onDone: () => void,
) {
  const [order, setOrder] = useState<string[]>();

  const [save, isSaving] = useSingleAction(async () => {
    if (order) {
      // After a failure the member still has the new order, and can save it again.
      if (!(await succeeds(saveOrder(order)))) {
        return showError('Unable to save order. Please retry');
      }
      showSuccess('Order saved');
    }
    setOrder(undefined);
    onDone();
  });

  return {
    ordered: order
      ? sortAccordingToOrderArray(records, mergeOrder(order, idsOf(records)))
      : records,
    onReorder: setOrder,
    save,
    isSaving,
  };
}
