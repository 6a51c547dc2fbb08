export {
  HighlightedLabel,
  HighlightedLabelContext,
  HighlightedLabelIcon,
} from './HighlightedLabel';
