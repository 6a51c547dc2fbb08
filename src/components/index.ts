export { ActionMenu, type ActionMenuEntry } from './ActionMenu/ActionMenu';
export { AspectRatioImage } from './AspectRatioImage/AspectRatioImage';
export { BackButton } from './BackButton/BackButton';
export { BrindlewickLogo } from './BrindlewickLogo/BrindlewickLogo';
export { CancelChangesModal } from './CancelChangesModal/CancelChangesModal';
export { ContentSegment } from './ContentSegment/ContentSegment';
export { copyTextToClipboard } from './contact/copyTextToClipboard';
export {
  ContactType,
  handlePhoneContact,
  toasterErrorConfiguration,
} from './contact/phoneContact';
export {
  formatPhoneNumber,
  formatWhatsappPhoneNumber,
  isMobileNumber,
} from './contact/phoneNumber';
export { sendEmail } from './contact/sendEmail';
export { DATE_PICKER_TEST_IDS, DatePicker } from './DatePicker/DatePicker';
export { getNearestDateInRange } from './DatePicker/getNearestDateInRange';
export { DeleteConfirmationSheetModal } from './DeleteConfirmationSheetModal/DeleteConfirmationSheetModal';
/** `Error` for short. A file that also throws errors takes the full name. */
export { ErrorScreen, ErrorScreen as Error } from './ErrorScreen/ErrorScreen';
export { FormPage } from './FormPage/FormPage';
export { amountFormatter } from './format/amountFormatter';
export { applyAlpha } from './format/applyAlpha';
export * from './format/colours';
export { IconInput } from './IconInput/IconInput';
export { InformationModal, InformationModalV2 } from './InformationModal';
export { ErrorIllustration } from './illustrations/ErrorIllustration';
export { NotFoundIllustration } from './illustrations/NotFoundIllustration';
export { WorkInProgressIllustration } from './illustrations/WorkInProgressIllustration';
export { Loader } from './Loader/Loader';
export {
  canViewAvailabilityPage,
  useIsSearchCategoriesEnabled,
} from './membership/membershipGates';
export { NavBackIcon } from './NavBackIcon/NavBackIcon';
export { openExternalLink } from './openExternalLink';
export { NOT_FOUND, PageNotFound } from './PageNotFound/PageNotFound';
/** The dialog without analytics. Its module calls it `InformationModal` too. */
export { InformationModal as PlainInformationModal } from './PlainInformationModal';
export { PopupMenu } from './PopupMenu/PopupMenu';
export {
  SecondaryFirebaseAppLoader,
  SecondaryFirebaseAppLoaderHOC,
} from './SecondaryFirebaseAppLoader/SecondaryFirebaseAppLoader';
export { Separator } from './Separator/Separator';
export { SheetOrModal } from './SheetOrModal/SheetOrModal';
export { SimpleDatePicker } from './SimpleDatePicker/SimpleDatePicker';
export { Spinner } from './Spinner/Spinner';
export { showFailureToast } from './Toast/showFailureToast';
export { Toaster } from './Toast/Toaster';
export { hideToast, showToast, showUndoToast, type ToastOptions } from './Toast/toast';
export { TopTabNavigation, TopTabsScreen } from './TopTabs/TopTabs';
export { UploadMenu, UploadMenuOption, type UploadMenuProps } from './UploadMenu/UploadMenu';
export { useUploadInterfaceControls } from './UploadMenu/useUploadInterfaceControls';
export { useBlockNavigationGesture } from './useBlockNavigationGesture';
export { useDeviceMediaQuery } from './useDeviceMediaQuery';
export { type RecordForm, useRecordForm } from './useRecordForm';
export { useSingleAction } from './useSingleAction';
export { WebScreen } from './WebScreen/WebScreen';
