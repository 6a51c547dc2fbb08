/** The items by their keys. Of two with the same key the later one stays. */
export const prepareMap = <Item, Key>(items: readonly Item[], keyOf: (item: Item) => Key) =>
  new Map(items.map(item => [keyOf(item), item]));
