export { MODAL_STYLES, MODAL_TEST_IDS, Modal, type ModalButton, type ModalProps } from './Modal';
