import { Overlay } from '@bwk/kit/overlay';
import { type ReactNode, useEffect, useState } from 'react';
import { TextInput } from 'react-native';
import { Welcome } from '@/screens/Welcome';
import { NoNetwork } from '../connectivity/NoNetwork';

/** A page over the open screens, their sheets and dialogs. All of them stay as they are. */
function ScreenCover({ label, children }: { label: string; children: ReactNode }) {
  // The focused field, remembered before the overlay takes the focus.
  const [field] = useState(() => TextInput.State.currentlyFocusedInput?.());
  useEffect(() => () => field?.focus(), [field]);

  return <Overlay label={label}>{children}</Overlay>;
}

export const OfflineCover = () => (
  <ScreenCover label="You're offline">
    <NoNetwork />
  </ScreenCover>
);

/** For a member whose session has run out. After the log-in their screens are as they were. */
export const LogInCover = () => (
  <ScreenCover label="Log in">
    <Welcome />
  </ScreenCover>
);
