/** Pounds and pence, such as "£1,234.50". */
export const amountFormatter = (amount: number) =>
  `£${amount.toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',')}`;
