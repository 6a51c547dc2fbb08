import { HttpError, Reply, type Route } from '../http';

const roundel = (colour: string) =>
  `<circle cx="48" cy="48" r="46" fill="${colour}"/><circle cx="48" cy="48" r="39" fill="none" stroke="#fff" stroke-width="2"/>`;
const shield = (colour: string) =>
  `<path d="M48 2l40 13v31q0 34-40 48Q8 80 8 46V15z" fill="${colour}"/>`;
const tile = (colour: string) =>
  `<rect x="4" y="4" width="88" height="88" rx="18" fill="${colour}"/>`;

/** By accreditation id, on a square of 96. */
const LOGOS: Record<string, string> = {
  1: `${roundel('#14487f')}<path d="M49 19q19 19 19 35a20 20 0 0 1-40 0q0-9 8-17 2 7 6 7 0-14 7-25z" fill="#fff"/><path d="M48 49q9 9 9 15a9 9 0 0 1-18 0q0-6 9-15z" fill="#38a3f1"/>`,
  2: `${shield('#1d2c3b')}<path d="M54 18L30 52h15l-4 26 25-37H51z" fill="#f8d241"/>`,
  3: `${tile('#2f6b4f')}<path d="M48 16q22 27 22 42a22 22 0 0 1-44 0q0-15 22-42z" fill="#f2b313"/><path d="M36 57q0 12 11 13" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>`,
  4: `${roundel('#0f8b99')}<path d="M48 16v10M40 70v8M56 70v8" stroke="#fff" stroke-width="4"/><rect x="33" y="23" width="30" height="49" rx="12" fill="#fff"/><path d="M48 35q8 10 8 16a8 8 0 0 1-16 0q0-6 8-16z" fill="#f0702f"/>`,
  5: `${shield('#5b3fa6')}<path d="M32 47v13q16 10 32 0V47l-16 7z" fill="#d9cdf5"/><path d="M48 24l30 13-30 13-30-13z" fill="#fff"/><path d="M72 39v18" stroke="#f8d241" stroke-width="3" stroke-linecap="round"/>`,
  6: `${tile('#1e9e57')}<path d="M48 77Q18 57 18 38a15 15 0 0 1 30-4 15 15 0 0 1 30 4q0 19-30 39z" fill="#fff"/><path d="M48 41v20M38 51h20" stroke="#1e9e57" stroke-width="7"/>`,
  7: `${roundel('#e2661f')}<path d="M39 21l-5 54M57 21l5 54M38 31h20M37 43h22M36 55h24M35 67h26" stroke="#fff" stroke-width="5" stroke-linecap="round"/>`,
  8: `${shield('#a5203f')}<path d="M29 47l14 14 25-28" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`,
};

/** The accreditations' logos on the public website. */
export const logoRoute: Route = [
  'GET',
  '/Images/Accreditations/:id.svg',
  ({ params }) => {
    const logo = LOGOS[Number(params.id)];
    if (!logo) throw new HttpError(404, 'No such logo');
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="192" height="192">${logo}</svg>`;
    return new Reply(200, picture, { 'Content-Type': 'image/svg+xml' });
  },
];
