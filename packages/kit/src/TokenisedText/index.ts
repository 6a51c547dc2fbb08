export { type TokenComponents, TokenisedText } from './TokenisedText';
