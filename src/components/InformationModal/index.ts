export { InformationModal } from './InformationModal';
export { InformationModalV2 } from './InformationModalV2';
