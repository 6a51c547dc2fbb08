export { type ChatChannel, getChannelName, leaveChannel } from './channels';
export type { Conversation, Draft } from './conversation';
export type { ChatMessage, ChatPicture } from './messages';
export { useFailedMessage } from './outbox';
export { streamManager } from './streamManager';
export { type ChannelSummary, useChannelList } from './useChannelList';
export { useConversation } from './useConversation';
export { usePresence } from './usePresence';
export { useStreamManager } from './useStreamManager';
