import { type LineItem, LineItemType } from '@/schemas';
import { calculateQuoteCosts } from './costs';
import { isAcceptableCurrencyValue } from './validators';

const MAX_LINE_ITEM_PRICE_PER_UNIT = 100_000;
const MAX_LINE_ITEM_NUMBER_OF_UNITS = 1000;

/** A line while the member writes it: its amounts are texts, as typed. */
export interface LineItemDraft {
  id: string;
  type: LineItemType;
  title: string;
  description: string;
  price: string;
  units: string;
  discount: string;
  vatRate: number;
}

export type AmountField = 'price' | 'units' | 'discount';

export const newDraft = (id: string): LineItemDraft => ({
  id,
  type: LineItemType.TIME,
  title: '',
  description: '',
  price: '',
  units: '1',
  discount: '',
  vatRate: 0,
});

export const toDraft = (item: LineItem): LineItemDraft => ({
  id: item.id,
  type: item.type ?? LineItemType.TIME,
  title: item.title,
  description: item.description ?? '',
  price: item.pricePerUnit.toFixed(2),
  units: String(item.numberOfUnits),
  discount: item.discountAmount.toFixed(2),
  vatRate: item.vatRate,
});

/** Ignores a text that is no amount, and lowers one that is above its limit. */
export function withAmount(draft: LineItemDraft, field: AmountField, typed: string): LineItemDraft {
  // Typed one by one, ".50" would otherwise lose its point and become 50.
  const text = typed.startsWith('.') ? `0${typed}` : typed;
  if (!isAcceptableCurrencyValue(text)) return draft;
  const limit = {
    price: MAX_LINE_ITEM_PRICE_PER_UNIT,
    units: MAX_LINE_ITEM_NUMBER_OF_UNITS,
    discount: Number(draft.price) * Number(draft.units),
  }[field];
  return { ...draft, [field]: Number(text) > limit ? String(limit) : text };
}

export function toLineItem({ price, units, discount, ...draft }: LineItemDraft): LineItem {
  const [pricePerUnit, numberOfUnits, discountAmount] = [+price, +units, +discount];
  const costs = calculateQuoteCosts(pricePerUnit, numberOfUnits, discountAmount, draft.vatRate);
  // In the schema's order, so that a line saved as it was doesn't count as a change of the form.
  return {
    description: draft.description,
    discountAmount,
    id: draft.id,
    numberOfUnits,
    pricePerUnit,
    subtotalAmount: costs.subtotal,
    title: draft.title,
    totalAmount: Number(costs.total.toFixed(2)),
    type: draft.type,
    vatAmount: costs.vatAmount,
    vatRate: draft.vatRate,
  };
}

/** Only a price and units above 0 can give a total above 0. */
export const canSaveLineItem = ({ title, totalAmount }: LineItem) =>
  title !== '' && totalAmount > 0;
