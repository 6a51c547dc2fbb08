/**
 * Joins the capitalised first characters of the space-separated parts; empty parts add nothing.
 */
export const getNameInitials = (name: string) =>
  name
    .split(' ')
    .map(([first = '']) => first.toUpperCase())
    .join('');
