export { Modal, type ModalButton, type ModalProps } from './Modal';
