import { monitoring } from '@/services/telemetry';
import { DemoBox } from '../DemoBox';
import { DemoButton } from '../DemoButton';

/** Tries the monitoring service. */
export const SentryCrashButton = () => (
  <DemoBox heading="Sentry Crash Button">
    <DemoButton
      label="Add breadcrumb"
      onPress={() => monitoring.addAction('Rendered SentryCrashButton')}
    />
    <DemoButton
      label="Capture non-fatal"
      onPress={() =>
        monitoring.captureException(new Error('crashing soon - rendered SentryCrashButton'))
      }
    />
    <DemoButton label="Crash App" onPress={monitoring.crashLogicThread} />
  </DemoBox>
);
