import { onSessionEnd } from '@/services/sessionEnd';
import { UploadService } from './uploadService';

/** Proof of accreditations. Each upload carries its `accreditationId`. */
export const accreditationsUploadService = new UploadService('accreditations');
/** The company's logo and cover photo, told apart by `imageType`. */
export const profileUploadService = new UploadService('profile');

onSessionEnd(async () => {
  await Promise.all(
    [accreditationsUploadService, profileUploadService].map(service => service.clear()),
  );
});
