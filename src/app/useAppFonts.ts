import { iconFont } from '@bwk/kit/iconography';
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular';
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold';
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';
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

let loading: Promise<void> | undefined;

export function loadAppFonts() {
  loading ??= loadAsync(families).catch(error => void captureException(error));
  return loading;
}

/** True once the fonts are there, or cannot be had. */
export function useAppFonts(): boolean {
  const [areSettled, setAreSettled] = useState(false);

  useEffect(() => {
    loadAppFonts().then(() => setAreSettled(true));
  }, []);

  return areSettled;
}
