import type { ParamListBase } from '@react-navigation/native';

declare global {
  namespace ReactNavigation {
    /** Which screens exist is decided at run time, so `useNavigation()` takes any name. */
    interface RootParamList extends ParamListBase {}
  }
}
