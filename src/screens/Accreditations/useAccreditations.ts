import { useQuery } from '@tanstack/react-query';
import { prepareMap } from '@/components';
import {
  type Accreditation,
  AccreditationStatusType,
  type Attachment,
  type CompanyAccreditation,
  CompanyAccreditationApprovalType,
  CompanyAccreditationMutationType,
  CompanyAccreditationPlatform,
} from '@/schemas';
import {
  deleteFieldAsType,
  FirestoreCollection,
  getCollectionWithSchema,
  type PathDescriptor,
  type StoredFields,
  timestampNow,
  updateListEntry,
  useFirestoreCollection,
  useFirestoreDocument,
} from '@/services/firestore';
import { withStoredFields } from '@/services/storage';
import { useCompanyContext, useUserContext } from '@/session';

/** What a form sends. */
export interface Submission {
  expiryDate?: Date;
  proof: Attachment[];
}

async function fetchLibrary() {
  const collection = FirestoreCollection.Accreditations;
  const entries = await getCollectionWithSchema<Accreditation>({ collection });
  return entries.data().sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name));
}

/** Every accreditation that the directory knows, by name. */
export function useAccreditationLibrary() {
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['accreditationsLibrary'],
    queryFn: fetchLibrary,
  });
  const array = data ?? [];
  const map = prepareMap(array, ({ accreditationId }) => accreditationId);
  return { array, map, error, loading: isLoading, refetch };
}

function useRecords() {
  const { companyId } = useUserContext();
  const { company } = useCompanyContext();
  return {
    enabled: !!companyId && company?.tradeId !== undefined,
    pathOf: (accreditationId?: number): PathDescriptor => ({
      collection: FirestoreCollection.Companies,
      doc: companyId?.toString(),
      sub: {
        collection: FirestoreCollection.CompanyAccreditations,
        doc: accreditationId?.toString(),
      },
    }),
  };
}

const createUpdateHistory = (type: CompanyAccreditationMutationType) => ({
  type,
  platform: CompanyAccreditationPlatform.TradeApp,
  updatedDate: timestampNow(),
});

/** The back office writes to the same record: only the given fields change, and its history grows by one. */
const write = (
  path: PathDescriptor,
  type: CompanyAccreditationMutationType,
  fieldsFor: (stored?: StoredFields) => StoredFields,
) =>
  updateListEntry({
    ...path,
    field: 'history',
    append: createUpdateHistory(type),
    document: stored => ({ ...fieldsFor(stored), modifiedDate: new Date() }),
  });

const submitted = (
  entry: Accreditation,
  { expiryDate, proof }: Submission,
  stored?: StoredFields,
) => ({
  status: entry.requiresApproval
    ? AccreditationStatusType.Pending
    : AccreditationStatusType.Approved,
  proof: withStoredFields(proof, stored?.proof),
  ...(entry.canExpire && expiryDate && { expiryDate }),
});

const dropsProof = (stored: StoredFields, { proof }: Submission): boolean =>
  (stored.proof ?? []).some(
    (old: StoredFields) => !proof.some(({ reference }) => reference === old.reference),
  );

/** The accreditations that the company holds or has applied for. */
export function useAccreditations() {
  const { enabled, pathOf } = useRecords();
  const [records, loading, error] = useFirestoreCollection<CompanyAccreditation>({
    ...pathOf(),
    enabled,
  });

  /** A deleted record of the same accreditation comes back, with the fields that aren't set here. */
  function create(entry: Accreditation, submission: Submission) {
    const { accreditationId, requiresApproval } = entry;
    const { Submitted, Approved } = CompanyAccreditationMutationType;
    return write(pathOf(accreditationId), requiresApproval ? Submitted : Approved, stored => {
      // The list lacks a record that it could not read, or that has only just been stored.
      if (stored && !stored.isDeleted && dropsProof(stored, submission)) {
        throw new Error(`The accreditation ${accreditationId} is held already.`);
      }
      return {
        ...submitted(entry, submission, stored),
        accreditationId,
        isDeleted: false,
        ...(!requiresApproval && {
          approvedDate: new Date(),
          approvalType: CompanyAccreditationApprovalType.NotRequired,
        }),
      };
    });
  }

  return { data: records?.filter(({ isDeleted }) => !isDeleted), loading, error, create };
}

/** The company's record of one accreditation. A deleted one counts as none. */
export function useAccreditation(id: number) {
  const { enabled, pathOf } = useRecords();
  const path = pathOf(id);
  const [record, loading, error] = useFirestoreDocument<CompanyAccreditation>({ ...path, enabled });

  const change = (
    type: CompanyAccreditationMutationType,
    fieldsFor: (stored: StoredFields) => StoredFields,
  ) =>
    write(path, type, stored => {
      // Half a record would make the company's whole list unreadable.
      if (!stored) throw new Error(`The accreditation ${id} is no longer stored.`);
      return {
        ...fieldsFor(stored),
        ...('withFurtherAction' in stored && { withFurtherAction: false }),
      };
    });

  return {
    data: record?.isDeleted ? undefined : record,
    loading,
    error,
    updateAccreditation: (entry: Accreditation, submission: Submission) =>
      change(CompanyAccreditationMutationType.Submitted, stored => ({
        ...submitted(entry, submission, stored),
        approvedDate: deleteFieldAsType(),
      })),
    deleteAccreditation: () =>
      change(CompanyAccreditationMutationType.Deleted, () => ({ isDeleted: true })),
  };
}
