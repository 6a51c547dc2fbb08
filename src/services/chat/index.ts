export { type ChatUser, StreamConnectionState, streamManager } from './streamManager';
export { useJobRelatedChannel } from './useJobRelatedChannel';
export { useStreamManager } from './useStreamManager';
