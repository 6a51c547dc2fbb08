import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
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
  accreditationDocument,
  companyAccreditationDocument,
  type DocumentPath,
  deleteFieldAsType,
  getCollectionWithSchema,
  type StoredFields,
  timestampNow,
  updateListEntry,
  useFirestoreCollection,
  useFirestoreDocument,
} from '@/services/firestore';
import { withStoredFields } from '@/services/storage';
import { useCompanyContext, useUserContext } from '@/session';

interface Submission {
  expiryDate?: Date;
  proof: Attachment[];
}

/** What the member changed. The rest of the record stays as it is stored by then. */
export interface Renewal {
  expiryDate?: Date;
  addedProof: Attachment[];
  /** By their references. */
  removedProof: string[];
}

async function fetchLibrary() {
  const entries = await getCollectionWithSchema(accreditationDocument());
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
    pathOf: (accreditationId?: number) => companyAccreditationDocument(companyId, accreditationId),
  };
}

const createUpdateHistory = (type: CompanyAccreditationMutationType) => ({
  type,
  platform: CompanyAccreditationPlatform.TradeApp,
  updatedDate: timestampNow(),
});

/** The back office writes to the same record: only the given fields change, and its history grows by one. */
const write = (
  path: DocumentPath<CompanyAccreditation>,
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

function renewProof(stored: Attachment[] | null = [], { addedProof, removedProof }: Renewal) {
  const kept = (stored ?? []).filter(({ reference }) => !removedProof.includes(reference));
  // An earlier attempt that seemed to fail may have arrived.
  const isNew = (proof: Attachment) => !kept.some(old => old.reference === proof.reference);
  return [...kept, ...addedProof.filter(isNew)];
}

const dropsProof = (stored: StoredFields, { proof }: Submission): boolean =>
  (stored.proof ?? []).some(
    (old: StoredFields) => !proof.some(({ reference }) => reference === old.reference),
  );

/** The accreditations that the company holds or has applied for. */
export function useAccreditations() {
  const { enabled, pathOf } = useRecords();
  const [records, loading, error] = useFirestoreCollection({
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

/** The company's record of one accreditation. Once deleted, it stays only for an open screen. */
export function useAccreditation(id: number) {
  const { enabled, pathOf } = useRecords();
  const path = pathOf(id);
  const [record, loading, error] = useFirestoreDocument({ ...path, enabled });
  const [held, setHeld] = useState<CompanyAccreditation>();
  if (record && !record.isDeleted && record !== held) setHeld(record);

  const change = (
    type: CompanyAccreditationMutationType,
    fieldsFor: (stored: StoredFields) => StoredFields,
  ) =>
    write(path, type, stored => {
      // Without the stored record these few fields would make a damaged one.
      if (!stored) throw new Error(`The accreditation ${id} is no longer stored.`);
      return {
        ...fieldsFor(stored),
        ...('withFurtherAction' in stored && { withFurtherAction: false }),
      };
    });

  return {
    data: record?.isDeleted ? held : record,
    loading,
    error,
    updateAccreditation: (entry: Accreditation, renewal: Renewal) =>
      change(CompanyAccreditationMutationType.Submitted, stored => {
        if (stored.isDeleted) throw new Error(`The accreditation ${id} has been deleted.`);
        const { expiryDate } = renewal;
        return {
          ...submitted(entry, { expiryDate, proof: renewProof(stored.proof, renewal) }),
          approvedDate: deleteFieldAsType(),
        };
      }),
    deleteAccreditation: () =>
      change(CompanyAccreditationMutationType.Deleted, () => ({ isDeleted: true })),
  };
}
