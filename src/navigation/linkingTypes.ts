import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

/** A screen's path, or that of a screen with screens inside it. */
type ScreenPath = string | { path?: string; screens: ScreensConfig };

export interface ScreensConfig {
  [screenName: string]: ScreenPath;
}

export type GetStateFromPath = NonNullable<LinkingOptions<object>['getStateFromPath']>;

export interface AppLinking extends LinkingOptions<ParamListBase> {
  config: { initialRouteName: string; screens: ScreensConfig };
  filter: (link: string) => boolean;
  getStateFromPath: GetStateFromPath;
}
