export { useQuotes } from './hooks/useQuotes';
export { validatePhoneNumber } from './rules/validators';
