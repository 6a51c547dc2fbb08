/*
 * Plants the shared reference data: accreditations, trade categories, services and regions. The
 * tables above plantLibrary hold it in short form, and the function expands each into documents
 * whose ids come from the table or from the position in it. Other seeds refer to these category
 * ids by number, so the order of names matters beyond this code.
 */
import { PROJECTS } from '../addresses';
import type { FirestoreStore } from '../firestore/store';
import { plantRegions } from './regions';

/**
 * The id and name match the first accreditation below, which takes its name from here. Categories
 * that need the registration carry this whole object.
 */
const GAS = { id: 1, name: 'Gas engineer registration', deleted: false };
const ELECTRICAL = { id: 2, name: 'Registered electrician', deleted: false };

/**
 * GAS and ELECTRICAL share their names with the first two entries but not their ids, so 1 and 2
 * have to be kept equal by hand.
 */
const ACCREDITATIONS = [
  { accreditationId: 1, name: GAS.name, requiresApproval: true, canExpire: true },
  { accreditationId: 2, name: ELECTRICAL.name, requiresApproval: true, canExpire: true },
  { accreditationId: 3, name: 'Oil heating technician', requiresApproval: true, canExpire: true },
  {
    accreditationId: 4,
    name: 'Unvented hot water certificate',
    requiresApproval: true,
    canExpire: true,
  },
  {
    accreditationId: 5,
    name: 'Level 3 diploma in plumbing',
    requiresApproval: true,
    canExpire: false,
  },
  { accreditationId: 6, name: 'First aid at work', requiresApproval: false, canExpire: true },
  { accreditationId: 7, name: 'Working at height', requiresApproval: true, canExpire: true },
  {
    accreditationId: 8,
    name: 'Trading standards approved',
    requiresApproval: false,
    canExpire: false,
  },
];

/** Category ids count up from the first; the first name also stands for the category itself. */
const CATEGORIES: [id: number, names: string[], needed?: (typeof GAS)[]][] = [
  [100, ['Plumber', 'Bathroom plumbing', 'Burst pipes', 'Taps and sinks', 'Toilets', 'Showers']],
  [
    120,
    [
      'Heating engineer',
      'Boiler repair',
      'Boiler service',
      'New boiler',
      'Radiators',
      'Underfloor heating',
    ],
    [GAS],
  ],
  [140, ['Bathroom fitter', 'Bathroom design', 'Wet rooms', 'Bathroom tiling']],
  [160, ['Electrician', 'Consumer units', 'Rewiring', 'Lighting', 'Car chargers'], [ELECTRICAL]],
  [180, ['Roofer', 'Flat roofs', 'Guttering', 'Chimney repair', 'Slate and tile repair']],
  [200, ['Carpenter', 'Doors', 'Fitted wardrobes', 'Staircases', 'Decking']],
  [220, ['Painter and decorator', 'Exterior painting', 'Wallpapering', 'Kitchen spraying']],
  [240, ['Gardener', 'Fencing', 'Turfing', 'Tree surgery']],
  [260, ['Builder', 'Extensions', 'Loft conversions', 'Brickwork', 'Patios']],
];

/**
 * The position gives the id, service-1 onwards, so new services belong at the end.
 */
const SERVICES = [
  'Emergency call-outs',
  'Free quotes',
  'Weekend work',
  'Evening appointments',
  'Insurance work',
  'Landlord safety checks',
  'Finance available',
];

/** The collections that every member may read. */
export function plantLibrary(store: FirestoreStore) {
  const put = (path: string, fields: Record<string, unknown>) =>
    store.write(PROJECTS.main, path, fields);

  for (const accreditation of ACCREDITATIONS) {
    const id = accreditation.accreditationId;
    put(`accreditations/${id}`, { ...accreditation, logoFilename: `${id}.svg`, isDeleted: false });
  }
  // Blocks start 20 apart, so a category has room for 20 names before its ids run into the next
  // one. Lighting, at index 3 of block 160, becomes 163. A row without a third element needs no
  // accreditation. Where there is one, it applies to every name in the block, so Radiators also
  // asks for the gas registration.
  for (const [id, names, accreditationsNeeded = []] of CATEGORIES) {
    put(`categories/${id}`, {
      webCatId: id,
      name: names[0],
      subCategories: names.map((name, index) => ({
        webCatId: id + index,
        name,
        primary: index === 0,
        accreditationsNeeded,
      })),
    });
  }
  for (const [index, name] of SERVICES.entries()) {
    const id = `service-${index + 1}`;
    put(`services/${id}`, { id, name });
  }
  plantRegions(store);
}
