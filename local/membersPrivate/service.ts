/*
 * Serves company details, work locations and accreditations from the shared store, in the shape of
 * the older member system. Members are identified by their access token. Routes that name a
 * company go through ownCompany, which compares it with the member's own; the list of
 * accreditations takes the company from the token alone.
 */
import { PROJECTS } from '../addresses';
import { memberByAccessToken } from '../bearers';
import { HttpError, type LocalRequest, type Service } from '../http';
import type { Local } from '../local';

/**
 * Keyed by the stored status. Expired and missing stand apart because they aren't looked up here:
 * one follows from the date, the other from finding no match.
 */
const STATUS_CODES: Record<string, { id: number; code: string }> = {
  APPROVED: { id: 1, code: 'Approved' },
  PENDING: { id: 2, code: 'Pending' },
  REJECTED: { id: 4, code: 'Rejected' },
};
const MISSING = { id: 5, code: 'Missing' };
const EXPIRED = { id: 3, code: 'Expired' };

/** The older member system: its company record lives in company/{id}. */
export function createMembersPrivate(local: Local): Service {
  const { store } = local;

  // The ID may come as a text from the query or as a number from a body, so it is converted before
  // comparing: "112045" matches 112045, while a missing ID matches no company and gives 403.
  // Ownership is checked before the record is read, so a 404 only ever concerns the member's own
  // company.
  const ownCompany = async (request: LocalRequest, wanted: unknown) => {
    const { companyId } = await memberByAccessToken(local, request);
    if (Number(wanted) !== companyId) {
      throw new HttpError(403, 'This company belongs to somebody else');
    }
    const path = `company/${companyId}`;
    const company = store.read(PROJECTS.main, path);
    if (!company) throw new HttpError(404, 'There is no such company');
    return { companyId, company, path };
  };

  const accreditations = (companyId: number) =>
    store
      .list(PROJECTS.main, `companies/${companyId}/companyAccreditations`)
      .filter(({ fields }) => !fields.isDeleted)
      .map(({ id, fields }) => {
        // The company's document holds only its own details. The name comes from the shared
        // accreditations/{id}, found by the same ID, which is why that ID also serves as the
        // type's ID below.
        const { name } = store.read(PROJECTS.main, `accreditations/${id}`) ?? {};
        const { expiryDate, registrationNumber, approvedDate, modifiedDate } = fields;
        // Only a real date can expire; a missing one never does.
        const isExpired = expiryDate instanceof Date && expiryDate < new Date();
        // Expiry outranks the stored status: an APPROVED entry whose date has passed is reported
        // as 3, Expired. A status outside the table becomes 5, Missing.
        const status = isExpired ? EXPIRED : (STATUS_CODES[String(fields.status)] ?? MISSING);
        return {
          accreditationId: Number(id),
          companyId,
          accreditationTypeId: Number(id),
          accreditationType: name ?? '',
          accreditationStatusId: status.id,
          accreditationStatusCode: status.code,
          accreditationRegNumber: registrationNumber ?? null,
          expiryDate: expiryDate ?? null,
          approvedDate: approvedDate ?? null,
          lastUpdatedDate: modifiedDate ?? null,
          visibleOnWebsite: 1,
        };
      });

  return {
    name: 'members-private',
    path: '/members-private',
    routes: [
      [
        'GET',
        '/api/CompanyApi/GetCompanyById',
        async request => {
          const wanted = request.url.searchParams.get('companyId');
          const { companyId, company } = await ownCompany(request, wanted);
          const { name, displayAddress, maxWorkDistance, ttrId, workDistance, workLocations } =
            company;
          return {
            data: {
              companyId,
              companyName: name,
              displayAddress,
              maxWorkDistance,
              ttrId,
              workDistance,
              workLocations,
            },
          };
        },
      ],
      [
        'PUT',
        '/api/company/locations/work/update',
        async request => {
          const { workLocations, workRadius, ...body } = await request.json();
          const { path } = await ownCompany(request, body.companyId);
          // The request's workRadius is stored as workDistance, the same field that the member
          // data service reads and changes.
          const changes = { workLocations, workDistance: Number(workRadius) };
          store.write(PROJECTS.main, path, changes, { merge: true });
        },
      ],
      [
        'GET',
        '/api/company/accreditations/list',
        async request => {
          const { companyId } = await memberByAccessToken(local, request);
          return { data: accreditations(companyId) };
        },
      ],
      [
        'POST',
        '/api/TradeAppSettingsApi/SetFcmRegistrationToken',
        async request => {
          // The result isn't needed: the call is there to refuse a request without a valid member.
          // The push token is checked to be a text, but not stored here.
          await memberByAccessToken(local, request);
          const { token } = await request.json();
          if (typeof token !== 'string') throw new HttpError(400, '"token" must be a text');
        },
      ],
    ],
  };
}
