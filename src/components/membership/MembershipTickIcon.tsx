import { tessal } from '@bwk/style';
import { createIllustration } from '../illustrations/createIllustration';

/** The brand's tick over its curved base. Size it with `width` and `height`. */
export const MembershipTickIcon = createIllustration(24, 24, [
  [tessal.tokenColorPrimaryRed, 'M1 15.5C6 21.2 18 21.2 23 15.5C20.5 25.5 3.5 25.5 1 15.5Z'],
  [tessal.tokenColorPrimaryBlue, 'M3.6 10.4L6.3 7.7L10.2 11.6L19.3 1.4L22.1 3.9L10.3 17.1Z'],
]);
