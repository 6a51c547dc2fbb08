import type { LineItem } from '@/schemas';

// Nothing is rounded here: only a line's stored total is, and what the screens show.

const calculateVATAmount = (net: number, vatRate: number) =>
  vatRate === 0 ? 0 : net * (vatRate / 100);

/** The costs of one line. VAT is charged on what is left after the discount. */
export function calculateQuoteCosts(
  pricePerUnit: number,
  numberOfUnits: number,
  discount: number,
  vatRate: number,
) {
  const subtotal = pricePerUnit * numberOfUnits;
  const net = subtotal - discount;
  const vatAmount = calculateVATAmount(net, vatRate);
  return { subtotal, vatAmount, total: net + vatAmount };
}

export function summarizeLineItems(lineItems: LineItem[]) {
  const sum = (amountOf: (line: LineItem) => number) =>
    lineItems.reduce((total, line) => total + amountOf(line), 0);
  return {
    subtotalAmount: sum(line => line.numberOfUnits * line.pricePerUnit),
    discountAmount: sum(line => line.discountAmount),
    vatAmount: sum(line => line.vatAmount),
    totalAmount: sum(line => line.totalAmount),
  };
}

export type QuoteCosts = ReturnType<typeof summarizeLineItems>;
