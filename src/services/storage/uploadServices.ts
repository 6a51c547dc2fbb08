import { memberStore } from '@/services/sessionEnd';
import { UploadService } from './uploadService';

/** Proof of accreditations. Each upload carries its `accreditationId`. */
export const accreditationsUploadService = memberStore(new UploadService('accreditations'));
/** The company's logo and cover photo, told apart by `imageType`. */
export const profileUploadService = memberStore(new UploadService('profile'));
