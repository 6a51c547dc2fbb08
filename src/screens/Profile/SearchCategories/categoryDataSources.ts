/*
 * Reads and writes what the search categories need: accreditations from the API, product documents
 * from Firestore, and the company's list of switched-on subcategories. Failed API calls are
 * reported here, but only the accreditations pass their error on to the caller.
 */
import { privateApi, tradesApi } from '@/api';
import { CategorySchema } from '@/schemas';
import {
  categoryDocument,
  companyDocument,
  getSingleDoc,
  runTransaction,
} from '@/services/firestore';
import { captureException } from '@/services/telemetry';
import {
  applyCategoryChanges,
  type CategoryChange,
  type CategoryDocuments,
  type CompanyCategories,
  emptiesProduct,
} from './categoryRules';

const report = (error: unknown, name: string) =>
  captureException(error, { tags: { module: 'categoryDataSources', function: name } });

/**
 * A failure ends in the report, so callers can leave the promise unawaited.
 */
export const requestCompanyCategoriesUpdate = (companyId: number) =>
  tradesApi
    .requestCompanyCategories(companyId)
    .catch(error => report(error, 'requestCompanyCategoriesUpdate'));

export async function getAccreditations() {
  try {
    const response = await privateApi.getAccreditations();
    return response.data.data;
  } catch (error) {
    report(error, 'getAccreditations');
    throw error;
  }
}

/** A product whose document is missing or damaged is left out, so that the others still show. */
export async function getAllCategories(primary: CompanyCategories['primary']) {
  const documents: CategoryDocuments = {};
  // The same product can occur several times in primary; ids 1, 1, 2 lead to two reads.
  const productIds = new Set(primary.map(({ webCatId }) => `${webCatId}`));
  await Promise.all(
    [...productIds].map(async doc => {
      const fields = await getSingleDoc(categoryDocument(doc));
      const { data, error } = CategorySchema.safeParse(fields);
      if (data) documents[doc] = data;
      else {
        captureException(new Error(`Schema Error: Categories Collection, doc: ${doc}`), {
          extra: { schemaError: error.message },
        });
      }
    }),
  );
  return documents;
}

export const updateSelectedCompanyCategories = (
  changes: CategoryChange[],
  companyId: number,
  documents: CategoryDocuments,
) =>
  runTransaction({
    ...companyDocument(companyId),
    // Changes are applied to the list as stored now, not as last shown, which keeps edits from
    // elsewhere: stored [11, 13] with 11 off and 12 on becomes [13, 12].
    async transaction(document) {
      const company = await document.get();
      const stored = company?.categories?.subCategories;
      // Taking a missing list for an empty one would store the changes as if they were the whole
      // list.
      if (!Array.isArray(stored)) throw new Error('The company has no list of subcategories');
      const subCategories = applyCategoryChanges(stored, changes);
      // The screen forbids it too, but the stored list may have changed on another device.
      if (emptiesProduct(documents, stored, subCategories)) {
        throw new Error('A product needs a subcategory');
      }
      // Merging keeps the other fields, such as categories.primary, while the array itself is
      // replaced whole.
      document.set({ categories: { subCategories } }, { merge: true });
    },
  });
