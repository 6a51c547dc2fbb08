import { type CompanyLogo, IMAGE_STATUS } from '@/schemas';
import { companyDocument, deleteField, setConfirmed } from '@/services/firestore';
import { memberStore } from '@/services/sessionEnd';
import { type NormalisedDocument, profileUploadService } from '@/services/storage';
import { captureException, logEvent } from '@/services/telemetry';
import type { ImageKind } from './imageKinds';

const TAKE_BACK_ATTEMPTS = 30;
const TAKE_BACK_PAUSE_MS = 5000;

const withRecord = ({ field }: ImageKind, record: unknown) => ({ details: { [field]: record } });

/** What the member wants now: a new file, or none. It ends the choice before it. */
interface Choice {
  /** The record from before any choice that is still under way. */
  former?: CompanyLogo | null;
  cancel: () => void;
}

const choices = memberStore(new Map<ImageKind, Choice>());

interface Picture {
  companyId: number;
  /** The stored record, if there is one. */
  record?: CompanyLogo | null;
}

interface Sending extends Picture {
  userId: string;
  imageId: string;
  file: NormalisedDocument;
}

/**
 * Marks the record as "SUBMITTED" and uploads the file. If either fails, the mark is taken back.
 * Tells whether the choice still stood by then.
 */
export function sendProfileImage(kind: ImageKind, sending: Sending) {
  const upload = startUpload(kind, sending);
  const write = mark(kind, sending).then(() => void logEvent(kind.events.updated));
  return settle(kind, sending, Promise.all([write, upload.done]), upload.cancel);
}

/** The file stays: that is the back end's to remove. */
export function deleteProfileImage(kind: ImageKind, picture: Picture) {
  const write = setConfirmed({
    ...companyDocument(picture.companyId),
    document: withRecord(kind, deleteField()),
  }).then(() => void logEvent(kind.events.removed));
  return settle(kind, picture, write);
}

/** One write at a time: the one that takes "SUBMITTED" back can't overtake the one that sets it. */
async function settle(
  kind: ImageKind,
  { companyId, record }: Picture,
  work: Promise<unknown>,
  cancel = () => {},
) {
  const earlier = choices.get(kind);
  earlier?.cancel();
  const choice = { former: earlier ? earlier.former : record, cancel };
  choices.set(kind, choice);
  const stands = () => choices.get(kind) === choice;

  try {
    await work;
  } catch (error) {
    if (!stands()) return false;
    cancel();
    void takeBack(kind, companyId, choice.former, stands);
    throw error;
  }
  return stands() && choices.delete(kind);
}

/** Tells the back end to publish the picture once it has the file. */
function mark(kind: ImageKind, { companyId, imageId }: Sending) {
  let previous: string | undefined;
  return setConfirmed({
    ...companyDocument(companyId),
    document(company) {
      const { status, url } = company?.details?.[kind.field] ?? {};
      const state = `${status} ${url}`;
      // Firestore repeats a write whose answer was lost: by then the picture may be published.
      if (previous !== undefined && previous !== state) return undefined;
      previous = state;
      return withRecord(kind, { status: IMAGE_STATUS.SUBMITTED, imageId });
    },
  });
}

function startUpload({ imageType }: ImageKind, { companyId, userId, file }: Sending) {
  let cancel = () => {};
  const done = new Promise<void>((resolve, reject) => {
    const started = profileUploadService.uploadFile({
      fileName: file.fileName,
      reference: file.reference,
      pathToFile: file.uri,
      customMetadata: { userId, companyId: `${companyId}`, imageType },
      onComplete: resolve,
      onError: reject,
    });
    started.catch(reject);
    cancel = () => {
      // A cancelled upload calls neither `onComplete` nor `onError`.
      resolve();
      started.then(id => profileUploadService.remove(id)).catch(() => {});
    };
  });
  return { done, cancel };
}

async function takeBack(
  kind: ImageKind,
  companyId: number,
  former: Choice['former'],
  stands: () => boolean,
) {
  // What made the choice fail, such as a lost signal, may well last for a while.
  for (let attempt = 1; stands(); attempt++) {
    try {
      await setConfirmed({
        ...companyDocument(companyId),
        document(company) {
          const isMarked = company?.details?.[kind.field]?.status === IMAGE_STATUS.SUBMITTED;
          // The member may have chosen again meanwhile: "SUBMITTED" then belongs to that choice.
          if (!isMarked || !stands()) return undefined;
          const { status = deleteField(), imageId = deleteField() } = former ?? {};
          return withRecord(kind, former ? { status, imageId } : deleteField());
        },
      });
      break;
    } catch (error) {
      if (attempt === TAKE_BACK_ATTEMPTS) {
        captureException(error);
        break;
      }
      await new Promise(resolve => setTimeout(resolve, TAKE_BACK_PAUSE_MS));
    }
  }
  if (stands()) choices.delete(kind);
}
