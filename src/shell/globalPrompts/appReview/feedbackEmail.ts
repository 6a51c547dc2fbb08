import { appVersion, deviceModel, systemVersion } from '@/services/device';

export const emailTo = 'app-feedback@brindlewick.example';
export const subject = 'Brindlewick Feedback';

/** Leaves room for the member's words above what support needs to know. */
export function bodyTemplate(eventName: string, companyId?: number) {
  const device = [systemVersion, appVersion, companyId ?? '', deviceModel, 'android'];
  const fields = device.map(field => `[${field}]`).join(',');
  return `\n\n\n  Please do not change the technical data below.\n  ${fields}[${eventName}]\n`;
}
