import {
  type ComponentProps,
  type KeyboardEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { Pressable as PlainPressable, Text, type TextProps, type View } from 'react-native';

/** The key that people expect of a role, and that the plain pressable ignores. */
const missingKeys: Record<string, string> = {
  checkbox: ' ',
  link: 'Enter',
  menuitem: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const element = event.currentTarget;
  const key = missingKeys[element.getAttribute('role') ?? ''];
  if (event.key !== key || event.target !== element) return;
  event.preventDefault();
  if (!event.repeat) element.click();
}

/** Browsers take the focus from a button as it is disabled. */
let lastFocused: EventTarget | null = null;
document.addEventListener('focusin', ({ target }) => {
  lastFocused = target;
});

/**
 * A pressable that works in a browser as its role promises. Give states as `aria-*` props:
 * `accessibilityState` never reaches a browser.
 */
export function Pressable({ ref, ...props }: ComponentProps<typeof PlainPressable>) {
  const own = useRef<View>(null);
  useImperativeHandle(ref, () => own.current!);

  // A button that is only busy keeps the focus, to be pressed again.
  useLayoutEffect(() => {
    const button = own.current as unknown as HTMLButtonElement;
    const isLost = button === lastFocused && document.activeElement === document.body;
    if (!props.disabled || !isLost) return;
    button.disabled = false;
    button.focus({ preventScroll: true });
  }, [props.disabled]);

  const browserProps: object = {
    // Browsers announce neither a press nor "expanded" for an element without a role.
    role: props.role ?? props.accessibilityRole ?? 'button',
    onKeyDown: pressByKey,
    // The plain pressable overwrites `aria-disabled` with `disabled`.
    accessibilityDisabled: props['aria-disabled'],
  };
  return <PlainPressable {...props} {...browserProps} ref={own} />;
}

const keys: object = { onKeyDown: pressByKey };

/** A link inside running text: a view would stand above the line on Android. */
export const PressableText = (props: TextProps) => <Text {...props} {...keys} />;
