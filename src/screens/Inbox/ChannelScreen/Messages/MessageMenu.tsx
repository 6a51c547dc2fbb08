/*
 * Builds the menu for one message. The rule messageActions names what is on offer, entries turns
 * each name into a label and a call, and perform runs the chosen one, reports how it went and
 * closes the menu. An entry with a question takes two taps: the first puts it in asked, which
 * swaps the header and the actions for the question, and the second performs it.
 */
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import {
  ActionMenu,
  copyTextToClipboard,
  showFailureToast,
  showToast,
  useSingleAction,
} from '@/components';
import type { ChatMessage, Conversation } from '@/services/chat';
import { type MessageAction, messageActions } from '../../rules/messageActions';
import { RETRY } from '../../texts';
import { MenuQuestion } from '../MenuQuestion';
import { QuotedMessage } from './QuotedMessage';

interface Entry {
  label: string;
  /**
   * May return a promise: perform awaits it, so a rejection ends in the failure toast.
   */
  run: () => unknown;
  /** Asked before an action that can't be undone. */
  question?: string;
  /** The toast after an action that changes nothing in the list. */
  success?: string;
}

/** Stands last, where the second tap of a double tap on a final action lands. */
const CANCEL: Entry = { label: 'Cancel', run: () => {} };

interface MessageMenuProps {
  message: ChatMessage;
  capabilities: readonly string[];
  conversation: Conversation;
  onReply: (message: ChatMessage) => void;
  onEdit: (message: ChatMessage) => void;
  onClose: () => void;
}

/** What the member can do with a message; open for as long as it is mounted. */
export function MessageMenu({
  message,
  capabilities,
  conversation,
  onReply,
  onEdit,
  onClose,
}: MessageMenuProps) {
  // The entry whose question is on show, or undefined while the whole list is. It is not set back,
  // since Cancel closes the menu instead of returning to the list.
  const [asked, setAsked] = useState<Entry>();

  // The Record type demands an entry for each MessageAction. The order on screen comes from
  // messageActions and not from here.
  const entries: Record<MessageAction, Entry> = {
    // The bubble shows how it goes: the menu need not wait.
    retry: { label: RETRY, run: () => void conversation.retry(message) },
    quotedReply: { label: 'Reply', run: () => onReply(message) },
    edit: { label: 'Edit message', run: () => onEdit(message) },
    copy: { label: 'Copy message', run: () => copyTextToClipboard(message.text) },
    flag: {
      label: 'Flag message',
      // Returned, unlike the retry above, so that perform waits and the success toast comes only
      // once the call has gone through.
      run: () => conversation.flag(message),
      success: 'Message flagged',
    },
    pin: { label: 'Pin message', run: () => conversation.setPinned(message, true) },
    unpin: { label: 'Unpin message', run: () => conversation.setPinned(message, false) },
    blockUser: {
      label: 'Block user',
      run: () => conversation.banAuthor(message),
      question: 'They will no longer be able to write in this chat. Are you sure?',
      success: 'User blocked',
    },
    delete: {
      label: 'Delete message',
      run: () => conversation.remove(message),
      question: 'It will be deleted for both of you. Are you sure?',
    },
  };

  const [perform, isPerforming] = useSingleAction(async ({ run, success }: Entry) => {
    try {
      await run();
      if (success) showToast({ text1: success });
    } catch (error) {
      showFailureToast(error);
    }
    // Runs after a failure too. It comes after run, so onReply and onEdit have been called before
    // the parent hears that the menu closes.
    onClose();
  });

  const offered = asked
    ? [asked, CANCEL]
    : messageActions(message, capabilities).map(name => entries[name]);
  return (
    <ActionMenu
      visible
      onDismiss={onClose}
      loading={isPerforming}
      renderHeader={() =>
        asked?.question ? (
          <MenuQuestion title={asked.label} text={asked.question} />
        ) : (
          <QuotedMessage message={message} />
        )
      }
      actions={offered.map(entry => ({
        label: entry.label,
        // Without the check on asked, the confirming tap would just ask again. Cancel has no
        // question, so it goes to perform, does nothing and closes the menu.
        action: () => (entry.question && !asked ? setAsked(entry) : perform(entry)),
        style: entry.question ? styles.final : undefined,
      }))}
      testID="message-menu"
    />
  );
}

const styles = createTessalStyles(({ palette }) => ({
  final: { color: palette.tessalV3.tokenPrimary700 },
}));
