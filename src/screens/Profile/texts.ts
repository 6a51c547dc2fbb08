export const PROFILE_SCREEN_NAME = 'profile_landing';

export const PROFILE_DESCRIPTION_DETAILS = {
  HEADER: 'Profile description',
  DESCRIPTION: 'Tell customers who you are and what you do. ',
};

export const PROFILE_INFO_BOX_TEXT = {
  TITLE: 'Did you know?',
  DESCRIPTION:
    'You can drag and drop a file on to the **company logo** or **cover photo** section to upload. **Give it a try!**',
};

export const PROFILE_MEMBER_PROMISE = {
  HEADER: 'You are in Hypercare',
  DESCRIPTION: [
    'As part of our member promise we have added you into a hypercare state, as you are not meeting your lead expectations.',
    'We should have already been in contact to help you understand the changes we have or will be making.',
    'Please call our support team for more details about hypercare.',
  ].join('\n'),
};
