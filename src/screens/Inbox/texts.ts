/**
 * Holds the fixed wording of the chat screens in one place.
 */
export const TITLE = 'Inbox';
/**
 * Serves both as the title of the empty inbox and as the summary of a chat without messages.
 */
export const NO_CHATS = 'No messages yet';
export const NO_CHATS_HINT = 'Your chats with homeowners will show here.';
export const JOB_BUTTON = 'Are you interested in this job?';

export const LOADING = 'Loading...';
export const ONLINE_NOW = 'Online now';
/**
 * This and LAST_SEEN_AT are put between single quotes in date-fns patterns, so an apostrophe in
 * them would end the literal part early.
 */
export const LAST_SEEN_ON = 'Last seen on';
export const LAST_SEEN_AT = 'Last seen at';

export const BLOCK_CHAT_TITLE = 'Block customer';
export const BLOCK_CHAT_BODY =
  'You will no longer be able to chat to this customer after blocking them. Are you sure?';
export const BLOCK_CHAT_BUTTON = 'Block this customer';

export const JOB_DETAILS = 'Job details';
export const INTERESTED_IN_JOB_TITLE = 'Let us know if this job is for you';
export const NOT_INTERESTED_BUTTON = 'Not for me';
export const INTERESTED_BUTTON = "I'm interested";

export const WRITE_A_MESSAGE = 'Write a message';
export const SEND = 'Send';
export const MESSAGE_DELETED = 'Message deleted';
export const PICTURE = 'Picture';
export const NOT_SENT = 'Not sent';
export const RETRY = 'Retry';
