import { TapShield } from '@bwk/kit/overlay';
import { reloadAppAsync } from 'expo';
import { Component, type PropsWithChildren, Suspense } from 'react';
import { ErrorScreen, Loader, useHasLasted } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { useOnReturn } from '@/services/focus';
import { captureException, isOutdatedPage } from '@/services/telemetry';
import { renewFailedScreens } from './lazyScreen';

/** Most screens load in no time: a loader that only flashes would be worse than none. */
function ScreenLoader() {
  return useHasLasted(true, 300) ? <Loader /> : null;
}

function FailedScreen({ failure, onTryAgain }: { failure: Error; onTryAgain: () => void }) {
  useOnReturn(onTryAgain);
  return (
    <ErrorScreen
      title={SOMETHING_WENT_WRONG}
      message={TRY_AGAIN}
      handleRefresh={isOutdatedPage(failure) ? reloadAppAsync : onTryAgain}
    />
  );
}

/** Keeps the failure of one screen, or of its loading, from taking the whole app down. */
class ScreenBoundary extends Component<PropsWithChildren, { failure?: Error }> {
  state: { failure?: Error } = {};

  static getDerivedStateFromError(failure: Error) {
    return { failure };
  }

  componentDidCatch(error: unknown) {
    captureException(error, { tags: { module: 'ScreenLayout' } });
    renewFailedScreens();
  }

  tryAgain = () => this.setState({ failure: undefined });

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return <FailedScreen failure={failure} onTryAgain={this.tryAgain} />;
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
