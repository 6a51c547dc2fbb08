/*
 * Describes the body that each campaign request must have. The schemas check what arrives at run
 * time, and the types of actions and bodies are derived from them, so the two cannot drift apart.
 * Ids, prices, periods and lists are defined once and shared between the actions.
 */
import { z } from 'zod';

// Written apart from the app's schemas, and strict: a field that the app should have dropped fails.

const id = z.int().positive();
/**
 * Zero is refused for a bid, whereas a budget may be zero.
 */
const price = z.number().positive();
/**
 * A period is named by the first day of its month: "2025-03-01" passes, "2025-03-15" fails.
 */
const period = z.iso.date().endsWith('-01');

/**
 * The updates may leave out the parent and the flag; creation has stricter shapes of its own.
 */
const category = z.strictObject({
  categoryId: id,
  parentCategoryId: id.optional(),
  isSearchable: z.boolean().optional(),
});

const geographies = z.array(
  z.strictObject({ type: z.enum(['PostcodeArea', 'PostcodeDistrict']), value: z.string().min(1) }),
);

const rateBids = z.array(
  z.strictObject({
    categoryId: id,
    subCategoryId: id,
    call: price,
    click: price,
    directory: price,
    message: price,
    requestAQuote: price,
  }),
);

/**
 * The keys also serve as the last part of the update routes, so renaming one changes an address.
 */
export const BODIES = {
  create: z.strictObject({
    type: z.enum(['Ppl', 'Orvl']),
    biddingStrategyType: z.enum(['FullyAutomatic', 'SemiAutomatic', 'Manual']),
    category: z.strictObject({ categoryId: id, isSearchable: z.boolean() }),
    subCategories: z.array(z.strictObject({ categoryId: id, parentCategoryId: id })),
    maxBudget: z.number().nonnegative(),
    budgetPeriod: period,
    geographies,
    isActive: z.boolean(),
    rateBids: rateBids.optional(),
  }),
  updateAvailability: z.strictObject({ pausedUntil: z.iso.date().optional() }),
  updateStatus: z.strictObject({ isActive: z.boolean() }),
  updateSubCategories: z.strictObject({
    category,
    subCategories: z.array(category),
    updateType: z.enum(['Add', 'Replace', 'Remove']),
  }),
  updateParentCategory: z.strictObject({ category }),
  updateBudget: z.strictObject({
    maxBudget: z.number().nonnegative(),
    budgetPeriod: period,
    isOneTimeTopUp: z.boolean().optional(),
  }),
  updateGeographies: z.strictObject({ geographies }),
  updateRateBids: z.strictObject({ rateBids }),
};

/**
 * Each new key here except "create" also demands an entry in UPDATES, or the types no longer
 * match.
 */
export type Action = keyof typeof BODIES;
export type Body<Name extends Action> = z.infer<(typeof BODIES)[Name]>;
