/*
 * Plants one member with a fixed company id and uid, so that each start gives the same account to
 * log in with.
 */
import type { Local } from '../local';
import { createMember } from '../members';

/** The one plan that comes without leads, and so without statistics. */
export function plantApprovedMember(local: Local) {
  // The first object describes the company, the second the login. Onboarding is marked as
  // completed and its message as seen.
  createMember(
    local,
    {
      company: {
        id: 115208,
        name: 'Lindqvist Decorating',
        membershipType: 'Approved',
        displayAddress: '9 Weavers Close<br/>Frome<br/>BA11 3DL',
      },
      companyV2: {
        categories: { primary: [{ postcode: 'BA11', webCatId: 220 }], subCategories: [220, 222] },
        achievements: { onboarding: { completed: true, completionMessageSeen: true } },
      },
    },
    {
      email: 'nora@lindqvistdecorating.example',
      uid: 'noraLindqvist00000000000000001',
      about: 'member on the "Approved" plan, without statistics',
    },
  );
}
