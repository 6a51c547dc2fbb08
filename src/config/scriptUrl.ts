import { NativeModules } from 'react-native';

/** The address from which the app's script was loaded, if there is one. */
export const scriptUrl: string | undefined =
  NativeModules.SourceCode?.getConstants?.().scriptURL ?? NativeModules.SourceCode?.scriptURL;
