export { DocStatusType, DocumentStatus } from './DocumentStatus';
