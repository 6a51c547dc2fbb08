import { readAmount, writeAmount } from '@/components';
import { type LineItem, LineItemType } from '@/schemas';
import { calculateQuoteCosts } from './costs';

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
  price: writeAmount(item.pricePerUnit, 2),
  units: writeAmount(item.numberOfUnits, 0),
  discount: writeAmount(item.discountAmount, 2),
  vatRate: item.vatRate,
});

/** Lowers an amount that is above its limit. */
export function withAmount(draft: LineItemDraft, field: AmountField, typed: string): LineItemDraft {
  const limit = {
    price: MAX_LINE_ITEM_PRICE_PER_UNIT,
    units: MAX_LINE_ITEM_NUMBER_OF_UNITS,
    discount: readAmount(draft.price) * readAmount(draft.units),
  }[field];
  return { ...draft, [field]: readAmount(typed) > limit ? writeAmount(limit, 0) : typed };
}

export function toLineItem({ price, units, discount, ...draft }: LineItemDraft): LineItem {
  const pricePerUnit = readAmount(price);
  const numberOfUnits = readAmount(units);
  const discountAmount = readAmount(discount);
  const costs = calculateQuoteCosts(pricePerUnit, numberOfUnits, discountAmount, draft.vatRate);
  return {
    ...draft,
    discountAmount,
    numberOfUnits,
    pricePerUnit,
    subtotalAmount: costs.subtotal,
    // 0 while an amount can't be read.
    totalAmount: Number(costs.total.toFixed(2)) || 0,
    vatAmount: costs.vatAmount,
  };
}

/** Only a price and units above 0 can give a total above 0. */
export const canSaveLineItem = ({ title, totalAmount }: LineItem) =>
  title !== '' && totalAmount > 0;
