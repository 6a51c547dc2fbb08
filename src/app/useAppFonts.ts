import { iconFont } from '@bwk/kit/iconography';
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { useFonts } from 'expo-font';
import { useEffect } from 'react';
import { captureException } from '@/services/telemetry';

const families = {
  Icons: iconFont,
  regular: OpenSans_400Regular,
  'semi-bold': OpenSans_600SemiBold,
  bold: OpenSans_700Bold,
  openSans_regular: OpenSans_400Regular,
  'openSans_semi-bold': OpenSans_600SemiBold,
  openSans_bold: OpenSans_700Bold,
};

/** True once the fonts are there, or cannot be had. */
export function useAppFonts(): boolean {
  const [areLoaded, error] = useFonts(families);

  useEffect(() => {
    if (error) captureException(error);
  }, [error]);

  return areLoaded || !!error;
}
