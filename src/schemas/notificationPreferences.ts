import { z } from 'zod';
import { readByField, timestampToDate } from './fieldRules';

const NotificationPreferenceTypeSchema = z.enum(['NOT_SET', 'COMPANY', 'PERSON', 'OTHER']);

/** One contact who is told of new jobs. */
export const NotificationPreferenceSchema = z.object({
  active: z.boolean(),
  email: z.string().nullish(),
  labelName: z.string().nullish(),
  mobileNumber: z.string().nullish(),
  personId: z.number().nullish(),
  preferenceType: NotificationPreferenceTypeSchema,
});
export type NotificationPreference = z.infer<typeof NotificationPreferenceSchema>;

export const NotificationPreferencesSchema = readByField(
  z.object({
    companyId: z.int().positive().optional(),
    emails: z.array(NotificationPreferenceSchema),
    sms: z.array(NotificationPreferenceSchema),
    lastUpdateSource: z.enum(['CONTENT_API', 'TRADE_APP']),
    dateModified: timestampToDate.nullish(),
  }),
);
