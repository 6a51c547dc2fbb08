export { type ChatUser, StreamConnectionState, streamManager } from './streamManager';
export { useStreamManager } from './useStreamManager';
