import { useEffect, useState } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

type DelayedStatusBarProps = Omit<StatusBarProps, 'barStyle'> & {
  /** Of the status bar's own texts: "light" on dark backgrounds. */
  style: 'light' | 'dark';
  /** Milliseconds by which the status bar follows `style`. */
  delay: number;
};

export function DelayedStatusBar({ style, delay, ...statusBar }: DelayedStatusBarProps) {
  const [shownStyle, setShownStyle] = useState(style);

  useEffect(() => {
    const change = setTimeout(() => setShownStyle(style), delay);
    return () => clearTimeout(change);
  }, [style, delay]);

  return <StatusBar {...statusBar} barStyle={`${shownStyle}-content`} />;
}
