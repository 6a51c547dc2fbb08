import type { ComponentProps, KeyboardEvent } from 'react';
import { Pressable as PlainPressable } from 'react-native';

/** The key that people expect of a role, and that the plain pressable ignores. */
const missingKeys: Record<string, string> = {
  checkbox: ' ',
  link: 'Enter',
  menuitem: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

/**
 * A pressable that works in a browser as its role promises. Give states as `aria-*` props:
 * `accessibilityState` never reaches a browser.
 */
export function Pressable(props: ComponentProps<typeof PlainPressable>) {
  // Browsers announce neither a press nor "expanded" for an element without a role.
  const role = props.role ?? props.accessibilityRole ?? 'button';

  const pressByKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== missingKeys[role] || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  };

  const browserProps: object = {
    role,
    onKeyDown: pressByKey,
    // The plain pressable overwrites `aria-disabled` with `disabled`.
    accessibilityDisabled: props['aria-disabled'],
  };
  return <PlainPressable {...props} {...browserProps} />;
}
