import { palette } from '@bwk/style';
import { RefreshControl, type RefreshControlProps } from 'react-native';

/** For the `refreshControl` of a list, which also hands it the list as its child. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[palette.tessal.tokenColorPrimaryBlue]} {...props} />
);
