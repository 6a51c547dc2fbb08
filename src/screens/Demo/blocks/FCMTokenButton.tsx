import { copyTextToClipboard } from '@/components';
import { IS_WEB } from '@/config';
import { getToken } from '@/services/push';
import { DemoBox } from '../DemoBox';
import { DemoButton } from '../DemoButton';

async function copyToken() {
  const token = await getToken().catch(() => null);
  await copyTextToClipboard(token, { snackbarMessage: 'FCM token copied to clipboard' });
}

export const FCMTokenButton = () =>
  IS_WEB ? null : (
    <DemoBox>
      <DemoButton label="Copy FCM Token" onPress={copyToken} />
    </DemoBox>
  );
