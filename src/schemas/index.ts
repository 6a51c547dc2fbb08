export * from './accreditation';
export * from './album';
export * from './availability';
export * from './betaParticipation';
export * from './campaign';
export * from './catchErrorTransformToOptional';
export * from './category';
export * from './companies';
export * from './company';
export * from './companyAccreditation';
export * from './dashboard';
export {
  coerceNullishToDefault,
  coerceNullishToOptional,
  safeNativeEnum,
  timestampToDate,
} from './fieldRules';
export * from './image';
export * from './insurance';
export * from './jobsBoard';
export * from './lead';
export * from './membershipSwitch';
export * from './notificationPreferences';
export * from './profile';
export * from './quote';
export * from './region';
export * from './registry';
export * from './review';
export * from './reviewRequest';
export * from './services';
export * from './subcontracting';
export * from './user';
