import { STORAGE_KEY_BRAZE_EXTERNAL_ID } from '@/config';
import { deviceStore } from '@/services/deviceStore';
import { watchSession } from '@/services/sessionEnd';
import { sinks } from '@/services/telemetry/sinks';

/** The member's id at the engagement service, asked for once and then kept until the sign-out. */
export async function getBrazeExternalId(): Promise<string | null> {
  const hasSessionEnded = watchSession();
  const stored = await deviceStore.read(STORAGE_KEY_BRAZE_EXTERNAL_ID);
  if (stored) return stored;

  // The Welcome screen doesn't wait for the clients' code.
  const { communicationApi } = await import('@/api');
  const { status, data } = await communicationApi.getBrazeExternalId();
  if (status !== 200 || !data.external_id) return null;
  // Stored after the member's sign-out, the id would pass for that of the next one.
  if (hasSessionEnded()) return null;

  await deviceStore.write(STORAGE_KEY_BRAZE_EXTERNAL_ID, data.external_id);
  return data.external_id;
}

/** Makes the signed-in member the Braze user, if the engagement service knows them. */
export async function initBraze() {
  const externalId = await getBrazeExternalId();
  if (externalId) await sinks.braze.changeUser(externalId);
}
