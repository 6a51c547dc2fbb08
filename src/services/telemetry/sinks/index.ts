import { config } from '@/config';
import { deviceSinks } from './device';
import { localSinks } from './local';
import type { Sinks } from './types';

export const sinks: Sinks = config.localServicesUrl ? localSinks : deviceSinks;
