import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { uploadFile } from '@/services/storage';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';

const percentageOf = (bytesTransferred: number, totalBytes: number) =>
  // An empty file is whole from the start.
  totalBytes ? Math.round((bytesTransferred / totalBytes) * 100) : 100;

/** Uploads a file to the member's company and says how far it is. */
export function useUploadDemo(pathToFile?: string, bucketUrl?: string) {
  const { user, companyId } = useUserContext();
  const [progress, setProgress] = useState('Not started');

  async function upload() {
    if (!user || !companyId || !pathToFile) return;
    let percentage = 0;
    const show = (state: string) => setProgress(`state: ${state}, percentage: ${percentage}%`);
    try {
      await uploadFile({
        reference: `${companyId}/${randomUUID()}`,
        pathToFile,
        bucketUrl,
        customMetadata: { userId: user.uid, companyId: String(companyId) },
        progressCallback({ state, bytesTransferred, totalBytes }) {
          percentage = percentageOf(bytesTransferred, totalBytes);
          show(state);
        },
      });
    } catch (error) {
      show('error');
      captureException(error, { tags: { module: 'Demo', method: 'upload' } });
    }
  }

  return { progress, upload };
}
