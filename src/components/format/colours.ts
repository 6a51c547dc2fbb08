// The app's first set of named colours. New screens take theirs from the palette of the style library.
export const tokenColorPrimary = '#D10A38';
export const tokenColorSecondary = '#0058A2';
export const tokenColorBlack = '#171717';
export const tokenColorDarkGrey = '#333333';
export const tokenColorNavyBlue = '#00112C';
export const tokenColorBlueGrey = '#62687A';
export const tokenColorLightGrey = '#D7D7D7';
export const tokenColorLighterGrey = '#EDEDED';
export const tokenColorLightBlue = '#F8F9FF';
export const tokenColorBlueEight = '#EBF3FF';
export const tokenColorSystemGreen = '#36C075';
export const tokenColorSystemOrange = '#FF7E47';
export const tokenColorSystemWhite = '#FFFFFF';
export const tokenColorSystemLinkBlue = '#0066FF';
