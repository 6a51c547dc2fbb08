export { KeyboardAvoider, KeyboardSticky } from '@bwk/kit';
export { ActionMenu, type ActionMenuEntry } from './ActionMenu/ActionMenu';
export { AspectRatioImage } from './AspectRatioImage/AspectRatioImage';

export { BrindlewickLogo } from './BrindlewickLogo/BrindlewickLogo';
export { CancelChangesModal, type LeaveGuard } from './CancelChangesModal/CancelChangesModal';
export { CardButton } from './CardButton/CardButton';
export { ContentSegment } from './ContentSegment/ContentSegment';
export { ContentSheet, type ContentSheetProps } from './ContentSheet/ContentSheet';
export { readAmount, withLatinDigits, writeAmount } from './CurrencyInput/amounts';
export { CurrencyInput, type CurrencyInputProps } from './CurrencyInput/CurrencyInput';
export { copyTextToClipboard } from './contact/copyTextToClipboard';
export {
  ContactType,
  handlePhoneContact,
  toasterErrorConfiguration,
} from './contact/phoneContact';
export {
  formatPhoneNumber,
  isMobileNumber,
} from './contact/phoneNumber';
export { sendEmail } from './contact/sendEmail';
export { DatePicker } from './DatePicker/DatePicker';
export { DeleteConfirmation } from './DeleteConfirmation/DeleteConfirmation';
export { DeleteConfirmationSheetModal } from './DeleteConfirmationSheetModal/DeleteConfirmationSheetModal';
export { Droppable, DroppableProvider } from './Droppable/Droppable';
export { ErrorScreen } from './ErrorScreen/ErrorScreen';
export { ExpandingDropdown } from './ExpandingDropdown/ExpandingDropdown';
export { Faded } from './Faded/Faded';
export { FeatureGuide, useShowOnce } from './FeatureGuide';
export { FormPage } from './FormPage/FormPage';
export { amountFormatter } from './format/amountFormatter';
export { applyAlpha } from './format/applyAlpha';
export { counted, pluralise } from './format/plurals';
export { removeTimeFromDate } from './format/removeTimeFromDate';
export { IconInput } from './IconInput/IconInput';
export { InformationModal, InformationModalV2 } from './InformationModal';
export { InlineLink } from './InlineLink/InlineLink';
export { ErrorIllustration } from './illustrations/ErrorIllustration';
export { WorkInProgressIllustration } from './illustrations/WorkInProgressIllustration';
export { ImageItem } from './images/ImageItem';
export { FLAGGED_IMAGE_BLUR_RADIUS, isImageFlagged } from './images/isImageFlagged';
export { Loader } from './Loader/Loader';
export { dropUnsavedWork, hasUnsavedWork, holdUnsavedWork } from './leaveGuard/unsavedWork';
export { useLeaveGuard } from './leaveGuard/useLeaveGuard';
export { useUnsavedWork } from './leaveGuard/useUnsavedWork';
export { MemberWebPage } from './MemberWebPage/MemberWebPage';
export { MembershipTickIcon, MembershipWhiteTickIcon } from './membership/MembershipTickIcon';
export {
  canViewAvailabilityPage,
  useIsSearchCategoriesEnabled,
} from './membership/membershipGates';
export { getMembershipTitle } from './membership/membershipTitle';
export { NavBackIcon } from './NavBackIcon/NavBackIcon';
export { openExternalLink } from './openExternalLink';
export { PageFooter } from './PageFooter/PageFooter';
export { PageNotFound } from './PageNotFound/PageNotFound';
export { PdfViewer } from './PdfViewer/PdfViewer';
/** The dialog without analytics. Its module calls it `InformationModal` too. */
export { InformationModal as PlainInformationModal } from './PlainInformationModal';
export { Popover } from './PopupMenu/Popover';
export { PopupMenu } from './PopupMenu/PopupMenu';
export { ProfileMenuFlaggedImage } from './ProfileMenuFlaggedImage/ProfileMenuFlaggedImage';
export { PromptMessage } from './PromptMessage/PromptMessage';
export { PullToRefresh } from './PullToRefresh/PullToRefresh';
export { prepareMap } from './prepareMap';
export { SaveButton } from './SaveButton';
export { SecondaryFirebaseAppLoaderHOC } from './SecondaryFirebaseAppLoader/SecondaryFirebaseAppLoader';
export { SectionBand } from './SectionBand/SectionBand';
export { Separator } from './Separator/Separator';
export { SimpleDatePicker } from './SimpleDatePicker/SimpleDatePicker';
export { Spinner } from './Spinner/Spinner';
export { showFailureToast } from './Toast/showFailureToast';
export { Toaster } from './Toast/Toaster';
export { hideToast, showToast, showUndoToast, type ToastOptions } from './Toast/toast';
export { JobsNavigationLabel } from './TopTabs/JobsNavigationLabel';
export { TopTabNavigation, TopTabsScreen } from './TopTabs/TopTabs';
export { CameraPermissionsModal } from './UploadMenu/CameraPermissionsModal';
export { UploadMenu } from './UploadMenu/UploadMenu';
export { UploadRules } from './UploadMenu/UploadRules';
export { useDocumentPicker } from './UploadMenu/useDocumentPicker';
export { useUploadInterfaceControls } from './UploadMenu/useUploadInterfaceControls';
export { useDeviceMediaQuery } from './useDeviceMediaQuery';
export { useHasLasted } from './useHasLasted';
export { useHasScreenFocus } from './useHasScreenFocus';
export { useIsKeyboardShown } from './useIsKeyboardShown';
export { useLogEffect, useLogShown } from './useLogEffect';
export { changesTo, useRecordForm } from './useRecordForm';
export { useSingleAction } from './useSingleAction';
export { WebScreen } from './WebScreen/WebScreen';
export { WebStyledScrollView } from './WebStyledScrollView/WebStyledScrollView';
