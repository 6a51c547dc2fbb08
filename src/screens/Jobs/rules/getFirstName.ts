export const getFirstName = (name?: string | null): string | null =>
  name ? name.trim().split(' ')[0]! : null;
