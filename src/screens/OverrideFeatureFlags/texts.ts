export const OVERRIDE_FEATURE_FLAGS = {
  INTRODUCTION:
    'Welcome to the Feature Flag Management Console, designed for developers and testers to seamlessly control and experiment with new features.',
  DESCRIPTION_BOLD: 'Please note: ',
  DESCRIPTION_REGULAR:
    'This will only affect the current device and all settings will be erased once you sign out.',
};
