// A browser makes room for its keyboard itself.
export { Fragment as KeyboardProvider } from 'react';
