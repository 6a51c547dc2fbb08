import type { PropsWithChildren } from 'react';

/** iPhones need a layer of their own to lie above native dialogs. */
export const FullWindowOverlay = ({ children }: PropsWithChildren) => children;
