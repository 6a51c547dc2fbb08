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
