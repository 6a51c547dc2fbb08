export { activeChannelAtom } from './activeChannel';
export { createInboxRoutes } from './routes';
export { StreamProvider } from './StreamProvider';
export { useIsChatUser } from './useIsChatUser';
