import { PROJECTS } from '../addresses';
import type { Local } from '../local';

/** Every seeded member is open for work. A developer's web edition never asks for this record. */
export function plantAvailability({ accounts, store }: Local) {
  for (const { companyId } of accounts.list()) {
    store.write(PROJECTS.main, `availability/${companyId}`, {
      companyId,
      tradeId: store.read(PROJECTS.main, `company/${companyId}`)?.tradeId,
      tradeAvailable: true,
      reasons: [],
      lastFetchedAt: new Date(),
    });
  }
}
