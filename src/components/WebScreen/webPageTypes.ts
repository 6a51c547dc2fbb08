import type { ReactElement, Ref } from 'react';

export interface LoadRequest {
  url: string;
  /** "click" for a link that the member followed. */
  navigationType?: string;
}

export interface WebPageHandle {
  goBack: () => void;
  reload: () => void;
}

export interface WebPageProps {
  ref: Ref<WebPageHandle>;
  uri: string;
  /** Whether the page may go to an address. */
  mayLoad: (request: LoadRequest) => boolean;
  onNavigate: (page: { url: string; canGoBack: boolean }) => void;
  /** Receives the texts that the page posts, scroll offsets among them. */
  onMessage: (message: { data: string; url: string }) => void;
  onLoadEnd: () => void;
  renderLoading: () => ReactElement;
  testID: string;
}
