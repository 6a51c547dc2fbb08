import { Overlay } from '@bwk/kit/overlay';
import { useEffect, useState } from 'react';
import { TextInput } from 'react-native';
import { NoNetwork } from '../connectivity/NoNetwork';

/** The offline page over the open screens, their sheets and dialogs. All of them stay as they are. */
export function OfflineCover() {
  // Read before the overlay closes the keyboard.
  const [field] = useState(() => TextInput.State.currentlyFocusedInput?.());
  useEffect(() => () => field?.focus(), [field]);

  return (
    <Overlay label="You're offline">
      <NoNetwork />
    </Overlay>
  );
}
