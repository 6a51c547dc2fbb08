// One script for both. What two scripts share, here the Markdown parser, loads before the first jobs.
export { ChannelScreen } from './ChannelScreen/ChannelScreen';
export { InboxScreen } from './InboxScreen/InboxScreen';
