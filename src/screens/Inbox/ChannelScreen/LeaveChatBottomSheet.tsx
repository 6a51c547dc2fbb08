/*
 * Shows a menu with one action, which takes the member out of the channel and then leaves the
 * screen. Whether it is visible lives in a shared atom, so other components can open it, while
 * this one just closes it.
 */
import { useNavigation } from '@react-navigation/native';
import { getDefaultStore, useAtom, useSetAtom } from 'jotai';
import { useEffect } from 'react';
import { ActionMenu, showFailureToast, useSingleAction } from '@/components';
import { type ChatChannel, leaveChannel } from '@/services/chat';
import { activeChannelAtom } from '@/state';
import { leaveChatBottomSheetVisibleAtom } from '../state';
import { BLOCK_CHAT_BODY, BLOCK_CHAT_BUTTON, BLOCK_CHAT_TITLE } from '../texts';
import { MenuQuestion } from './MenuQuestion';

/** Blocking a homeowner takes the company out of their channel. */
export function LeaveChatBottomSheet({ channel }: { channel: ChatChannel }) {
  const navigation = useNavigation();
  const [isVisible, setIsVisible] = useAtom(leaveChatBottomSheetVisibleAtom);
  const setActiveChannel = useSetAtom(activeChannelAtom);
  // The atom outlives this component. Without the reset on unmount, the sheet could be up at once
  // when a chat is next opened.
  useEffect(() => () => setIsVisible(false), [setIsVisible]);

  // After the wait the active channel is read from the default store, because a value from a hook
  // would date from the render in which the action began.
  const [leave, isLeaving] = useSingleAction(async () => {
    try {
      await leaveChannel(channel);
      // The member may be elsewhere by now, even in another chat. This one will say that it is gone.
      if (navigation.isFocused() && getDefaultStore().get(activeChannelAtom) === channel) {
        navigation.goBack();
        setActiveChannel(null);
      }
    } catch (error) {
      showFailureToast(error);
    }
    // Runs after a failure too, so the sheet closes either way and the toast is what remains.
    setIsVisible(false);
  });

  return (
    <ActionMenu
      visible={isVisible}
      onDismiss={() => setIsVisible(false)}
      loading={isLeaving}
      renderHeader={() => <MenuQuestion title={BLOCK_CHAT_TITLE} text={BLOCK_CHAT_BODY} />}
      actions={[
        { label: BLOCK_CHAT_BUTTON, action: leave, testID: 'leave-chat-bottom-sheet-leave-button' },
      ]}
      testID="leave-chat-bottom-sheet"
    />
  );
}
