/*
 * Plants the whole starting data set in one synchronous pass. The shared libraries and the jobs
 * board come first, then the long-standing plumbing firm, then the other members, with
 * availability and billing at the end. The parts meet through fixed company and category numbers,
 * so a number changed in one place has to change in the others.
 */
import { subDays } from 'date-fns';
import type { Local } from '../local';
import { createMember } from '../members';
import { plantApprovedMember } from './approvedMember';
import { plantAvailability } from './availability';
import { plantBilling } from './billing';
import { plantCampaigns } from './campaigns';
import { plantHartley } from './hartley/plantHartley';
import { plantJobsBoard } from './jobsBoard';
import { plantLibrary } from './library';

/** The data that is there from the start: the libraries, and one member for each kind of membership. */
export function plantSeeds(local: Local) {
  plantLibrary(local.store);
  plantJobsBoard(local);
  plantHartley(local);
  // Categories 160 and 163 are Electrician and Lighting in the library. Both onboarding flags are
  // false, so this member still has that step ahead.
  createMember(
    local,
    {
      company: {
        id: 118930,
        name: 'Shah Electrical',
        displayAddress: '3 Mill Lane<br/>Bath<br/>BA1 5SR',
      },
      companyV2: {
        categories: { primary: [{ postcode: 'BA1', webCatId: 160 }], subCategories: [160, 163] },
        achievements: { onboarding: { completed: false, completionMessageSeen: false } },
      },
    },
    {
      email: 'priya@shahelectrical.example',
      uid: 'priyaShah000000000000000000001',
      about: 'new member, nothing there yet',
    },
  );
  // The id is the one the jobs board uses for its roofing trade, and categories 180 to 182 are
  // those of the Cardiff jobs planted there.
  createMember(
    local,
    {
      company: {
        id: 112045,
        name: 'Bell & Daughter Roofing',
        displayAddress: '88 Quarry Road<br/>Cardiff<br/>CF5 2WE',
      },
      companyV2: {
        isPayPerLead: true,
        categories: {
          primary: [{ postcode: 'CF5', webCatId: 180 }],
          subCategories: [180, 181, 182],
        },
        details: { canAccessJobsBoard: true, canViewJobsBoardPrices: true },
        achievements: { onboarding: { completed: true, completionMessageSeen: true } },
      },
    },
    {
      email: 'marcus@bellroofing.example',
      uid: 'marcusBell00000000000000000001',
      about: 'pay-per-lead member with the jobs board',
    },
  );
  // Repeats the id of the member created just above.
  plantCampaigns(local.store, 112045);
  plantApprovedMember(local);
  createMember(
    local,
    { vettingCode: 3, company: { id: 121377, name: 'Okafor Joinery' } },
    {
      email: 'tom@okaforjoinery.example',
      uid: 'tomOkafor000000000000000000001',
      about: 'applicant, still being vetted',
    },
  );
  // The creation date is reckoned back from today, so the membership is 900 days old whenever the
  // seeds are planted.
  createMember(
    local,
    {
      vettingCode: 4,
      company: { id: 97655, name: 'Pike Paving' },
      companyV2: { dateCreated: subDays(new Date(), 900) },
    },
    {
      email: 'gary@pikepaving.example',
      uid: 'garyPike0000000000000000000001',
      about: 'suspended member',
    },
  );
  plantAvailability(local);
  plantBilling(local);
}
