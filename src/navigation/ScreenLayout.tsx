import { TapShield } from '@bwk/kit/overlay';
import { Component, type PropsWithChildren, Suspense } from 'react';
import { ErrorScreen, Loader } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { captureException } from '@/services/telemetry';
import { renewFailedScreens } from './lazyScreen';
import { useHasLasted } from './useHasLasted';

/** Most screens load in no time: a loader that only flashes would be worse than none. */
function ScreenLoader() {
  return useHasLasted(true, 300) ? <Loader /> : null;
}

/** Keeps the failure of one screen, or of its loading, from taking the whole app down. */
class ScreenBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    captureException(error, { tags: { module: 'ScreenLayout' } });
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ErrorScreen
        title={SOMETHING_WENT_WRONG}
        message={TRY_AGAIN}
        handleRefresh={() => {
          renewFailedScreens();
          this.setState({ hasFailed: false });
        }}
      />
    );
  }
}

/** Stands around every screen of the navigators. */
export function ScreenLayout({ children }: PropsWithChildren) {
  return (
    <ScreenBoundary>
      <Suspense fallback={<ScreenLoader />}>
        {children}
        <TapShield />
      </Suspense>
    </ScreenBoundary>
  );
}
