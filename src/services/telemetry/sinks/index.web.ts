import { localSinks } from './local';
import type { Sinks } from './types';

// The tools' SDKs need a phone.
export const sinks: Sinks = localSinks;
