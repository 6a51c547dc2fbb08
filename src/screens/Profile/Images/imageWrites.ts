import { type CompanyLogo, IMAGE_STATUS } from '@/schemas';
import { companyDocument, deleteField, setConfirmed } from '@/services/firestore';
import { memberStore } from '@/services/sessionEnd';
import { type NormalisedDocument, profileUploadService } from '@/services/storage';
import { captureException, logEvent } from '@/services/telemetry';
import type { ImageKind } from './imageKinds';

const TAKE_BACK_ATTEMPTS = 30;
const TAKE_BACK_PAUSE_MS = 5000;

const withRecord = ({ field }: ImageKind, record: unknown) => ({ details: { [field]: record } });

/** Uploads of one picture that overlap. Only the first of them saw the record as it was. */
interface Run {
  former?: CompanyLogo | null;
  underWay: number;
  hasSucceeded: boolean;
}

const runs = memberStore(new Map<ImageKind, Run>());

interface Sending {
  companyId: number;
  userId: string;
  imageId: string;
  file: NormalisedDocument;
  /** The stored record, if there is one. */
  record?: CompanyLogo | null;
}

/** Tells the back end to publish the picture once it has the file. */
function mark(kind: ImageKind, { companyId, imageId }: Sending) {
  let previous: string | undefined;
  return setConfirmed({
    ...companyDocument(companyId),
    document(company) {
      const { status, url } = company?.details?.[kind.field] ?? {};
      const state = `${status} ${url}`;
      // A mark whose answer was lost is made again, perhaps over the published picture.
      if (previous !== undefined && previous !== state) return undefined;
      previous = state;
      return withRecord(kind, { status: IMAGE_STATUS.SUBMITTED, imageId });
    },
  });
}

/** Marks the record as "SUBMITTED" and uploads the file. If either fails, the mark is taken back. */
export async function sendProfileImage(kind: ImageKind, sending: Sending) {
  const { companyId, record } = sending;
  const run = runs.get(kind) ?? { former: record, underWay: 0, hasSucceeded: false };
  runs.set(kind, run);
  run.underWay += 1;

  const write = mark(kind, sending).then(() => void logEvent(kind.events.updated));
  const upload = startUpload(kind, sending);

  try {
    await Promise.all([write, upload.done]);
    run.hasSucceeded = true;
  } catch (error) {
    upload.cancel();
    throw error;
  } finally {
    // The write may still be on its way, and must not land after its undoing.
    write.catch(() => {}).then(() => leave(kind, companyId, run));
  }
}

async function leave(kind: ImageKind, companyId: number, run: Run) {
  run.underWay -= 1;
  const isOver = () => runs.get(kind) === run && run.underWay === 0;
  // What made the upload fail, such as a lost signal, may well last for a while.
  for (let attempt = 1; isOver() && !run.hasSucceeded; attempt++) {
    try {
      await takeBack(kind, companyId, run);
      break;
    } catch (error) {
      if (attempt === TAKE_BACK_ATTEMPTS) {
        captureException(error);
        break;
      }
      await new Promise(resolve => setTimeout(resolve, TAKE_BACK_PAUSE_MS));
    }
  }
  if (isOver()) runs.delete(kind);
}

function startUpload({ imageType }: ImageKind, { companyId, userId, file }: Sending) {
  let started: Promise<string>;
  const done = new Promise<void>((resolve, reject) => {
    started = profileUploadService.uploadFile({
      fileName: file.fileName,
      reference: file.reference,
      pathToFile: file.uri,
      customMetadata: { userId, companyId: `${companyId}`, imageType },
      onComplete: resolve,
      onError: reject,
    });
    started.catch(reject);
  });
  const cancel = () => started.then(id => profileUploadService.remove(id)).catch(() => {});
  return { done, cancel };
}

const takeBack = (kind: ImageKind, companyId: number, run: Run) =>
  setConfirmed({
    ...companyDocument(companyId),
    document(company) {
      const isMarked = company?.details?.[kind.field]?.status === IMAGE_STATUS.SUBMITTED;
      // The member may have tried again meanwhile: the mark is then that upload's.
      if (!isMarked || run.underWay > 0 || run.hasSucceeded) return undefined;
      const record = run.former ? { status: run.former.status ?? deleteField() } : deleteField();
      return withRecord(kind, record);
    },
  });

/** The file stays: that is the back end's to remove. */
export async function deleteProfileImage(kind: ImageKind, companyId: number) {
  await setConfirmed({ ...companyDocument(companyId), document: withRecord(kind, deleteField()) });
  logEvent(kind.events.removed);
}
