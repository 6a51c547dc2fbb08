export {
  HighlightedLabel,
  HighlightedLabelIcon,
} from './HighlightedLabel';
