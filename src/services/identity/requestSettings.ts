import { maybeCompleteAuthSession } from 'expo-web-browser';
import { config, IS_WEB } from '@/config';

const isProductionWeb = IS_WEB && config.environmentName === 'production';

export const scopes = [
  'idsvr',
  'openid',
  'profile',
  'email',
  ...(isProductionWeb ? [] : ['offline_access']),
  'brindlewick',
  'membersarea',
];

// In the browser's sign-in window this hands the code to the window that opened it.
maybeCompleteAuthSession();
