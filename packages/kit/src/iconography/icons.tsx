/*
 * Turns names of the icon font into ready components, so that a caller can pass or draw a picture
 * without knowing its font name. YouTubePreview, for example, draws two of them.
 */
import type { ComponentType } from 'react';
import { Icon, type IconName, type IconProps } from '../Icon/Icon';

export type IconComponentProps = Pick<IconProps, 'size' | 'color' | 'style' | 'testID'>;

/** A picture of the icon font as a component of its own, for props such as `tessalIcon`. */
export type IconComponent = ComponentType<IconComponentProps>;

/**
 * `name` comes after the spread, so no prop can replace it. Call this at module level, as below: a
 * component made during a render would be a new type each time, and React would mount it afresh.
 */
const iconComponent =
  (name: IconName): IconComponent =>
  props => <Icon {...props} name={name} />;

export const Briefcase = iconComponent('briefcase');
export const CheckCircleFill = iconComponent('check-circle-fill');
/**
 * The exported name and the font's name may differ, as here.
 */
export const ChevronForwardMedium = iconComponent('chevron-right');
export const Cross = iconComponent('cross');
export const Experiment = iconComponent('experiment');
export const ImageBroken = iconComponent('image-broken');
export const Inbox = iconComponent('inbox');
export const InformationCircleFill = iconComponent('info-fill');
export const MapPinArea = iconComponent('map-pin-area');
export const OverflowMenuAndroid = iconComponent('overflow-menu');
export const Person = iconComponent('person');
export const PlayCircle = iconComponent('play-circle');
export const Plus = iconComponent('plus');
export const Star = iconComponent('star');
export const Timer = iconComponent('timer');
export const UserHardHat = iconComponent('user-hard-hat');
export const UserHardHatFill = iconComponent('user-hard-hat-fill');
export const WarningCircleFill = iconComponent('warning-circle-fill');
