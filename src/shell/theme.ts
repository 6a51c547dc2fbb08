import { palette } from '@bwk/style';
import { DefaultTheme, type Theme } from '@react-navigation/native';
import { IS_WEB } from '@/config';

const { tokenColorLightBlue, tokenColorPrimaryWhite } = palette.tessal;

export const NAVIGATION_THEME: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: IS_WEB ? tokenColorLightBlue : tokenColorPrimaryWhite,
  },
};
