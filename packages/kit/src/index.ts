export { BasicAccordion } from './BasicAccordion';
export { BulletList, type BulletSegment } from './BulletList';
export { Button, type ButtonProps } from './Button';
export { Checkbox } from './Checkbox';
export { CheckboxItem } from './CheckboxItem';
export { ChecklistAccordion } from './ChecklistAccordion';
export { DepressableSurface } from './DepressableSurface';
export { DocStatusType, DocumentStatus } from './DocumentStatus';
export {
  Dropdown,
  type DropdownProps,
  DropdownProvider,
  type DropdownRow,
  DropdownSearch,
  useDropdownSearchState,
} from './Dropdown';
export { EmailInput } from './EmailInput';
export { Fab } from './Fab';
export { FileUpload } from './FileUpload';
export { GlobalBanner, GlobalBannerDisplay, type GlobalBannerProps } from './GlobalBanner';
export { Guide, type GuidePage } from './Guide';
export { HighlightedLabel, HighlightedLabelIcon } from './HighlightedLabel';
export { Icon, type IconName, type IconProps } from './Icon';
export { IconLabel } from './IconLabel';
export { InputField, type InputFieldProps } from './InputField';
export { FieldInput } from './keyboard/FieldInput';
export { KeyboardAvoider } from './keyboard/KeyboardAvoider';
export { KeyboardProvider } from './keyboard/KeyboardProvider';
export { KeyboardSticky } from './keyboard/KeyboardSticky';
export { onTyping, type TypedField } from './keyboard/onTyping';
export { useKeyboardHeight } from './keyboard/useKeyboardHeight';
export { Loader } from './Loader';
export { LoadingGuard } from './LoadingGuard';
export { MenuAccordion, type MenuAccordionEntry } from './MenuAccordion';
export { MenuLink, type MenuLinkProps } from './MenuLink';
export { Modal, type ModalButton, type ModalProps } from './Modal';
export { NotificationCard } from './NotificationCard';
export { OfferCard } from './OfferCard';
export { PaginationDots } from './PaginationDots';
export { PhoneInput } from './PhoneInput';
export { ProgressBar } from './ProgressBar';
export { RadioButton } from './RadioButton';
export { RadioGroup } from './RadioGroup';
export { RatingBreakdown, type RatingComponent } from './RatingBreakdown';
export { Column, Row } from './Row';
export { Skeleton } from './Skeleton';
export {
  circleValueInterpolator,
  createSliderIntegerRange,
  linearValueInterpolator,
  quadValueInterpolator,
  quartValueInterpolator,
  Slider,
  sineValueInterpolator,
} from './Slider';
export { StatisticCard } from './StatisticCard';
export { StatusPill, StatusPillV2 } from './StatusPill';
export { SystemCard, type SystemCardType } from './SystemCard';
export { TextArea, type TextAreaProps } from './TextArea';
export { describedBy, limitNote } from './TextArea/fieldMessage';
export { TextLink } from './TextLink';
export { TextStrengthBox } from './TextStrengthBox';
export { ToggleSwitch } from './ToggleSwitch';
export { type TokenComponents, TokenisedText } from './TokenisedText';
export {
  Typography,
  type TypographyProps,
  type TypographyStyleName,
} from './Typography';
export { YouTubePreview } from './YouTubePreview';
