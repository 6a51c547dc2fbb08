/*
 * Answers questions about a company's work radius, credit, member promise and contact log, and
 * lets the radius be changed. Each route first resolves the member and their company through
 * companyOf, then reads or writes the shared store.
 */
import { PROJECTS } from '../addresses';
import { memberOfCompany } from '../bearers';
import { HttpError, type LocalRequest, type Service } from '../http';
import type { Local } from '../local';

/** Its figures live in company/{id}, beside those of the older member system. */
export function createMemberData(local: Local): Service {
  const { store } = local;

  const companyOf = async (request: LocalRequest) => {
    const { companyId } = await memberOfCompany(local, request);
    const path = `company/${companyId}`;
    // A company without a record counts as an empty one, so the routes answer with missing values
    // instead of failing.
    return { companyId, path, company: store.read(PROJECTS.main, path) ?? {} };
  };

  return {
    name: 'member-data',
    path: '/member-data',
    routes: [
      [
        'GET',
        '/api/v1/company/:companyId/work-radius',
        async request => {
          const { company } = await companyOf(request);
          return {
            workRadiusInMiles: company.workDistance,
            maxWorkRadiusInMiles: company.maxWorkDistance,
          };
        },
      ],
      [
        'PATCH',
        '/api/v1/company/:companyId/work-radius',
        async request => {
          const { company, path } = await companyOf(request);
          const { workRadiusInMiles: miles } = await request.json<{ workRadiusInMiles: number }>();
          // Whole miles from 1 up to the company's own maximum. With a maximum of 50, 50 passes,
          // while 0, 51, 12.5 and the text "20" are refused. Without a stored maximum the
          // comparison is with NaN, so no radius is allowed.
          const isAllowed =
            Number.isInteger(miles) &&
            Number(miles) > 0 &&
            miles! <= Number(company.maxWorkDistance);
          if (!isAllowed) throw new HttpError(400, 'The work radius is out of range');
          // Merged, because the record holds much more than the radius.
          store.write(PROJECTS.main, path, { workDistance: miles }, { merge: true });
        },
      ],
      [
        'GET',
        '/api/v1/company/:companyId/credit',
        async request => {
          const { company } = await companyOf(request);
          // Null instead of undefined, which JSON would leave out.
          const { maximumCredit = null, creditSafeLimit = null } = company;
          return { maximumCredit, creditSafeLimit };
        },
      ],
      [
        'GET',
        '/api/v1/company/:companyId/member-promise',
        async request => {
          const { company } = await companyOf(request);
          return { status: Boolean(company.memberPromise) };
        },
      ],
      [
        'GET',
        '/api/v1/leads/secure-contacts-logs/:companyId',
        async request => {
          const { companyId } = await companyOf(request);
          const { searchParams } = request.url;
          // Pages count from 1, and 0 or a negative number is raised to 1. Page 2 with a limit of
          // 10 gives entries 10 to 19 of the sorted list; a page past the end is empty.
          const page = Math.max(1, Number(searchParams.get('Page') ?? 1));
          const limit = Math.max(1, Number(searchParams.get('Limit') ?? 10));
          // Sorted before it is cut, so that page 1 holds the latest contacts.
          return store
            .list(PROJECTS.main, `companies/${companyId}/secureContacts`)
            .sort((a, b) => Number(b.fields.contactTime) - Number(a.fields.contactTime))
            .slice((page - 1) * limit, page * limit)
            .map(({ id, fields }) => ({ ...fields, secureContactId: id }));
        },
      ],
    ],
  };
}
