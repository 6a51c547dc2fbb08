export { Column, Row } from './Row';
