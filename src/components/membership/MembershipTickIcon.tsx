import { tessal } from '@bwk/style';
import { createIllustration } from '../illustrations/createIllustration';

const createTick = (base: string, tick: string) =>
  createIllustration(24, 24, [
    [base, 'M1 15.5C6 21.2 18 21.2 23 15.5C20.5 25.5 3.5 25.5 1 15.5Z'],
    [tick, 'M3.6 10.4L6.3 7.7L10.2 11.6L19.3 1.4L22.1 3.9L10.3 17.1Z'],
  ]);

/** The brand's tick over its curved base. Size it with `width` and `height`. */
export const MembershipTickIcon = createTick(
  tessal.tokenColorPrimaryRed,
  tessal.tokenColorPrimaryBlue,
);

/** The same for dark grounds. */
export const MembershipWhiteTickIcon = createTick(
  tessal.tokenColorLighterGrey,
  tessal.tokenColorPrimaryWhite,
);
