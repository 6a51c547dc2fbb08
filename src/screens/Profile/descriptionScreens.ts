// One script for both. What two scripts share, here the HTML parser, loads before the first jobs.
export { ProfileDescription } from './Description/ProfileDescription';
export { Profile } from './Hub/Profile';
