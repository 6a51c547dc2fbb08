import { deviceStore } from '@/services/deviceStore';
import { decodeIdServerJwt } from './decodeIdServerJwt';

const STORAGE_KEY_CLOCK_LEAD = '@BWK_TRADE_CLOCK_LEAD';

const deviceTime = () => Date.now() / 1000;
/** Unlike the clock it can't be set, but it may stand still while the device sleeps. */
const uptime = () => performance.now() / 1000;

const leadsOver = (serverTime: number) => ({
  device: deviceTime() - serverTime,
  uptime: uptime() - serverTime,
});

const readLeads = async () => {
  const device = await deviceStore.read(STORAGE_KEY_CLOCK_LEAD).catch(() => null);
  return leadsOver(deviceTime() - Number(device));
};

/** By how many seconds both clocks were ahead of the identity server's when a token last came. */
let leads: ReturnType<typeof readLeads> | undefined;

/** A token has just come, with so many seconds to live: that tells the server's time. */
export function noteArrival(token: string, lifetime: number) {
  const { exp } = decodeIdServerJwt(token);
  if (!exp) return;
  const measured = leadsOver(exp - lifetime);
  leads = Promise.resolve(measured);
  deviceStore.write(STORAGE_KEY_CLOCK_LEAD, String(measured.device)).catch(() => {});
}

/**
 * The seconds that a token has left, counted from its arrival. Where the device has slept, or its
 * clock was set since, they lie between two bounds: only the servers know better.
 */
export async function lifeLeft(token: string): Promise<{ atLeast: number; atMost: number }> {
  leads ??= readLeads();
  const { device, uptime: running } = await leads;
  const { exp = 0 } = decodeIdServerJwt(token);
  const earliest = uptime() - running;
  return { atLeast: exp - Math.max(earliest, deviceTime() - device), atMost: exp - earliest };
}
