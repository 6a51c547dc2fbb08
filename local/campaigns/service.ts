/*
 * Offers the routes by which a member creates and changes campaigns, and one that hands out a
 * custom token for the campaigns project. A request passes the same stages in turn: the bearer
 * token gives the member, the schema checks the body, the document functions work out the fields,
 * and the store takes the result. The update routes share one builder and differ only in name.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { PROJECTS } from '../addresses';
import { createCustomToken } from '../auth/server';
import { memberByIdToken, memberOfCompany } from '../bearers';
import { HttpError, type LocalRequest, Reply, type Route, type Service } from '../http';
import type { Local } from '../local';
import { type Campaign, campaignPath, newCampaign, UPDATES, type Update } from './documents';
import { type Action, BODIES, type Body } from './requests';

async function bodyOf<Name extends Action>(name: Name, request: LocalRequest) {
  // safeParse returns the failure instead of throwing, so it can become a readable 400.
  const result = BODIES[name].safeParse(await request.json());
  if (!result.success) throw new HttpError(400, z.prettifyError(result.error));
  return result.data as Body<Name>;
}

/** Takes the changes of campaigns and writes them into the campaigns project, where the app reads. */
export function createCampaigns(local: Local): Service {
  const { store } = local;

  const updateRoute = <Name extends Update>(name: Name): Route => [
    'POST',
    `/v1/trades/:companyId/campaigns/:campaignId/${name}`,
    async request => {
      // Comes before the body is read, so a member of another company gets a 403 whatever was
      // sent.
      const { companyId } = await memberOfCompany(local, request);
      const body = await bodyOf(name, request);
      const { campaignId = '' } = request.params;
      const path = campaignPath(companyId, campaignId);
      // An id with a slash would point at a document on another level, so it counts as unknown and
      // ends in the 404.
      const campaign = !campaignId.includes('/') && store.read(PROJECTS.campaigns, path);
      if (!campaign) throw new HttpError(404, 'No such campaign');

      const changes = UPDATES[name](body, campaign as Campaign);
      // Writes the whole document: the stored fields, the changed ones over them, and last the new
      // date.
      store.write(PROJECTS.campaigns, path, { ...campaign, ...changes, dateUpdated: new Date() });
      return { campaignId };
    },
  ];

  return {
    name: 'campaigns',
    path: '/campaigns',
    routes: [
      [
        'POST',
        '/v1/auth/tradeApp',
        async request => {
          const { uid, companyId } = await memberByIdToken(local, request);
          // The company's id becomes the key, as in { "7": "active" }, the form from which
          // activeCompaniesOf reads the companies of a token.
          const claims = { 'bwk.org': { [companyId]: 'active' } };
          return createCustomToken(PROJECTS.campaigns, uid, claims);
        },
      ],
      [
        'POST',
        '/v1/trades/:companyId/campaigns',
        async request => {
          const { companyId } = await memberOfCompany(local, request);
          const campaign = newCampaign(await bodyOf('create', request));
          const campaignId = randomUUID();
          // Taken once, so that both dates of a new campaign are equal.
          const now = new Date();
          store.write(PROJECTS.campaigns, campaignPath(companyId, campaignId), {
            ...campaign,
            dateCreated: now,
            dateUpdated: now,
          });
          return new Reply(201, { campaignId });
        },
      ],
      ...(Object.keys(UPDATES) as Update[]).map(updateRoute),
    ],
  };
}
