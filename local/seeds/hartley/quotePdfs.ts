import { PROJECTS } from '../../addresses';
import type { Local } from '../../local';
import { makePdf } from '../../trades/quotePdf';
import { HARTLEY_ID } from './putter';

/** Gives each planted quote and invoice its PDF. Unlike the other seeds, that takes a moment. */
export async function plantQuotePdfs(local: Local) {
  for (const { fields } of local.store.list(PROJECTS.main, `companies/${HARTLEY_ID}/quotes`)) {
    await makePdf(local, HARTLEY_ID, fields, fields.converted === true);
  }
}
