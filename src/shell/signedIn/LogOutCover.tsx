import { Overlay } from '@bwk/kit/overlay';
import { Loader } from '@/components';

/** Lies over everything from the moment that a log-out is confirmed until the log-in screen is there. */
export const LogOutCover = () => (
  <Overlay label="Loading...">
    <Loader />
  </Overlay>
);
