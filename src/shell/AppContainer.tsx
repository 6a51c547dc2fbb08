import {
  type InitialState,
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { IS_WEB } from '@/config';
import type { AppLinking } from '@/navigation';
import { focusTitle, ScreenLayout, setNavigationRef } from '@/navigation';
import { startTrackingViews, stopTrackingViews } from '@/services/telemetry';
import { NAVIGATION_THEME } from './theme';
import { navigationTracking } from './tracking/navigationTracking';

interface AppContainerProps extends PropsWithChildren {
  linking?: AppLinking;
  initialState?: InitialState;
  onReady: () => void;
}

/** The one navigation container: reports which screen is open. */
export function AppContainer({ linking, initialState, onReady, children }: AppContainerProps) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);
  const tracking = navigationTracking(container, linking?.config.screens);

  const stopTracking = useRef<() => void>(undefined);
  useEffect(() => () => stopTracking.current?.(), []);

  return (
    <NavigationContainer
      ref={container}
      theme={NAVIGATION_THEME}
      // Only the web edition lives by the browser's address.
      linking={IS_WEB ? linking : undefined}
      initialState={initialState}
      // The browser's tab needs a name before the first screen, and where a header is empty.
      documentTitle={{
        formatter: (options, route) => options?.title || route?.name || 'Brindlewick',
      }}
      navigationInChildEnabled
      onReady={() => {
        const ready = container.current;
        if (ready) {
          setNavigationRef(ready);
          startTrackingViews(ready);
          stopTracking.current = () => stopTrackingViews(ready);
        }
        tracking.onReady();
        onReady();
      }}
      onStateChange={() => {
        tracking.onStateChange();
        focusTitle();
      }}
    >
      <ScreenLayout>{children}</ScreenLayout>
    </NavigationContainer>
  );
}
