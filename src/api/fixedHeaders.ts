import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { GIT_SHA } from '@/config';

/** A header takes printable ASCII only, and members give their phones all sorts of names. */
const toHeaderText = (value: unknown) => String(value ?? null).replace(/[^\x20-\x7e]/g, '?');

const userAgent = [
  'Brindlewick/v',
  Application.nativeBuildVersion,
  '(',
  GIT_SHA,
  ') ',
  Device.deviceName,
  '/',
  Device.osName,
  '/',
  Device.osVersion,
];

export const fixedHeaders = {
  'X-BWK-User-Agent': userAgent.map(toHeaderText).join(''),
  'Content-Type': 'application/json',
};
