/*
 * Creates the firm as a member with its sign-in, then writes its profile document. Figures that
 * other seeds also show are derived and not typed in: the unread counter comes from HARTLEY_LEADS,
 * the review count from REVIEW_ROWS and the albums from albumSummaries. The rating averages are
 * plain numbers, so changing the review rows does not move them. The banner and logo are only URLs
 * here; plantAlbums puts the files behind them in storage.
 */
import { addMonths, subMonths } from 'date-fns';
import { PROJECTS } from '../../addresses';
import type { Fields } from '../../firestore/store';
import type { Local } from '../../local';
import { createMember } from '../../members';
import { albumSummaries, pictureUrl } from './albums';
import { HARTLEY_LEADS } from './leads';
import { HARTLEY_ID } from './putter';
import { REVIEW_ROWS } from './reviewRows';

/**
 * Used in both the company and the profile, so that the two carry the same number.
 */
const TRADE_ID = 58213;

export function plantCompany(local: Local) {
  // One moment serves all the dates set here, which keeps the distances between them exact: the
  // insurance was changed 7 months ago and expires in 5, as a policy of one year would.
  const now = new Date();
  // The subcategories list holds both primary ids, 100 and 120, each followed by the next five
  // numbers. albumSummaries brings two fields, albums and albumsOrder. The unread counter can test
  // viewed directly, because leadOf turns it into a boolean on each lead.
  createMember(
    local,
    {
      company: {
        id: HARTLEY_ID,
        tradeId: TRADE_ID,
        name: 'Hartley Plumbing & Heating',
        membershipType: 'ORVLStandard',
        displayAddress: '27 Cobbler’s Yard<br/>Bedminster<br/>Bristol<br/>BS3 4HN',
        workDistance: 12,
        workLocations: 'BS1, BS3, BS5, BS6, BS7, BS8, BS9',
        maximumCredit: 5000,
        creditSafeLimit: 3500,
        memberPromise: true,
      },
      companyV2: {
        ...albumSummaries(local),
        categories: {
          primary: [
            { postcode: 'BS3', webCatId: 100 },
            { postcode: 'BS3', webCatId: 120 },
          ],
          subCategories: [100, 101, 102, 103, 104, 105, 120, 121, 122, 123, 124, 125],
        },
        dateCreated: subMonths(now, 50),
        details: {
          canAccessJobsBoard: true,
          hasBeenPromptedForBeta: true,
          heroBanner: {
            imageId: 'hartley-cover',
            status: 'LIVE',
            url: pictureUrl(local, 'bath'),
            dateModified: subMonths(now, 2),
          },
          logo: {
            imageId: 'hartley-logo',
            status: 'LIVE',
            url: pictureUrl(local, 'logo'),
            dateModified: subMonths(now, 14),
          },
          pli: {
            active: true,
            status: 'SELF_CERTIFIED',
            insuredBy: 'Severn Mutual',
            policyExpiryDate: addMonths(now, 5),
            dateModified: subMonths(now, 7),
          },
          vatRegistrationNumber: '123456789',
        },
        leadCounters: { unread: HARTLEY_LEADS.filter(lead => !lead.viewed).length },
        metrics: {
          yearly: {
            courtesyAverage: 9.9,
            qualityAverage: 9.7,
            ratingAverage: 9.7,
            reviewCount: REVIEW_ROWS.length,
            tidinessAverage: 9.6,
            timekeepingAverage: 9.4,
          },
        },
        notificationPreferences: {
          emails: [
            {
              active: true,
              email: 'office@hartleyplumbing.example',
              labelName: 'Office',
              preferenceType: 'COMPANY',
            },
            {
              active: false,
              email: 'sam@hartleyplumbing.example',
              labelName: 'Sam',
              preferenceType: 'PERSON',
              personId: 1,
            },
          ],
          sms: [
            {
              active: true,
              mobileNumber: '07700900142',
              labelName: 'Sam',
              preferenceType: 'PERSON',
              personId: 1,
            },
          ],
        },
        achievements: { onboarding: { completed: true, completionMessageSeen: true } },
        saasTempOnly: { companyAddress: '27 Cobbler’s Yard, Bedminster, Bristol, BS3 4HN' },
        services: [
          { id: 'service-1', name: 'Emergency call-outs' },
          { id: 'service-6', name: 'Landlord safety checks' },
        ],
      },
    },
    {
      email: 'sam@hartleyplumbing.example',
      uid: 'samHartley0000000000000000001',
      about: 'active member with a year of leads, reviews and photos',
    },
  );

  // Writes straight to the store with a whole path in the main project, where the firm's other
  // seeds get their put from putter.
  const put = (path: string, fields: Fields) => local.store.write(PROJECTS.main, path, fields);
  put(`profile/${HARTLEY_ID}`, {
    companyId: HARTLEY_ID,
    tradeId: TRADE_ID,
    profileDescription:
      '<p>We are a family firm of four engineers and have looked after Bristol’s bathrooms and boilers since 2009. We come when we say, we clean up, and the price on the quote is the price you pay.</p>',
    profileDescriptionLastSaved: subMonths(now, 4),
  });
}
