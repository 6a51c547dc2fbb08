import { PROJECTS } from '../addresses';
import type { Fields } from '../firestore/store';
import { HttpError, type LocalRequest, type Route } from '../http';
import type { Local } from '../local';

interface Review {
  companyId: number | string;
  verdict: string;
  pli: boolean;
  accreditationId: number | string;
}

/** The call with which the control desk plays the back office. */
export function reviewRoute({ store }: Local): Route {
  const write = (path: string, fields: Fields) =>
    store.write(PROJECTS.main, path, fields, { merge: true });

  function reviewInsurance(path: string, isApproved: boolean) {
    const details = store.read(PROJECTS.main, path)?.details as Fields | undefined;
    if (!details?.pli) throw new HttpError(404, `There is no insurance in ${path}`);
    const pli = isApproved
      ? { status: 'SELF_CERTIFIED', dateVerifiedOn: new Date() }
      : { status: 'UPLOAD_REJECTED' };
    write(path, { details: { pli } });
  }

  function reviewAccreditation(path: string, isApproved: boolean) {
    const record = store.read(PROJECTS.main, path);
    if (!record) throw new HttpError(404, `There is no accreditation ${path}`);
    const now = new Date();
    const status = isApproved ? 'APPROVED' : 'REJECTED';
    const entry = { type: status, platform: 'SALESFORCE', updatedDate: now };
    write(path, {
      status,
      history: [...((record.history as Fields[] | undefined) ?? []), entry],
      modifiedDate: now,
      ...(isApproved && { approvedDate: now, approvalType: 'AGENT' }),
    });
  }

  async function review(request: LocalRequest) {
    const { companyId, verdict, pli, accreditationId } = await request.json<Review>();
    if (!companyId || (verdict !== 'approve' && verdict !== 'reject')) {
      throw new HttpError(400, 'Give a "companyId" and the "verdict" "approve" or "reject"');
    }
    if ((pli === true) === (accreditationId !== undefined)) {
      throw new HttpError(400, 'Give either "pli": true or an "accreditationId"');
    }
    const company = `companies/${Number(companyId)}`;
    const isApproved = verdict === 'approve';
    if (pli) reviewInsurance(company, isApproved);
    else {
      reviewAccreditation(
        `${company}/companyAccreditations/${Number(accreditationId)}`,
        isApproved,
      );
    }
  }

  return ['POST', '/review', review];
}
