export { Typography, type TypographyProps, type TypographyStyleName } from './Typography';
