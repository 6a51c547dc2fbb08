/*
 * Checks how Typography turns its props into a style and an accessibility role, and which style
 * wins when several set the same colour.
 */
import { palette } from '@bwk/style';
import { render, screen } from '@testing-library/react-native';
import { Typography, type TypographyProps } from './Typography';

/**
 * The look that `header` stands for, shared by the rows that reach it through `use` and through
 * `useVariant`.
 */
const heading = { fontFamily: 'openSans_semi-bold', fontSize: 24, lineHeight: 32 };

// The role follows `use` alone, so `header` given as `useVariant` changes the look but leaves the
// role at none. `headingLGBold` has no "header" in it and is no heading either.
test.each<[TypographyProps, object, string]>([
  [{}, { fontFamily: 'openSans_regular', fontSize: 16, lineHeight: 24 }, 'none'],
  [{ use: 'header' }, { ...heading, letterSpacing: -0.64 }, 'header'],
  [{ useVariant: 'header' }, heading, 'none'],
  [{ use: 'subHeader', useVariant: 'bodySMRegular' }, { fontSize: 14 }, 'header'],
  [{ use: 'headingLGBold' }, { fontFamily: 'openSans_bold', fontSize: 32 }, 'none'],
])('%j', async (props, style, role) => {
  await render(<Typography {...props}>Jobs</Typography>);
  expect(screen.getByText('Jobs')).toHaveStyle(style);
  expect(screen.getByText('Jobs').props.accessibilityRole).toBe(role);
});

test('its flags win over the style of the caller', async () => {
  await render(
    <Typography isDisabled style={{ color: 'red', marginTop: 4 }}>
      Jobs
    </Typography>,
  );
  expect(screen.getByText('Jobs')).toHaveStyle({
    color: palette.system.tokenLegacyColorTextDisabled,
    marginTop: 4,
  });
  // With both flags set, the inverse colour wins because it comes after the muted one.
  await screen.rerender(
    <Typography isMuted isInverse>
      Jobs
    </Typography>,
  );
  expect(screen.getByText('Jobs')).toHaveStyle({
    color: palette.system.tokenLegacyColorTextInverse,
  });
});
