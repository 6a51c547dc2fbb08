/** Whether the comma-separated list names the id. Entries are taken as they are written. */
export const isListed = (list: string, id: string | number | undefined): boolean =>
  !!id && list.split(',').includes(String(id));
