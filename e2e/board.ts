/*
 * Gives tests a member with a trade on the jobs board, and ways to change the board's documents
 * behind the app's back. `Board.create` makes the member first, since the trade's path and the job
 * ids are built from its company id. Writes go to the jobs board's own project, whereas
 * `interests` reads what the member's services received.
 */
import type { Page } from '@playwright/test';
import { shortIdOf } from '../local/accounts';
import { PROJECTS } from '../local/addresses';
import type { Fields } from '../local/firestore/values';
import { minutesAgo } from './leads';
import { Member } from './member';
import { tab } from './screen';

/**
 * A negative age lies ahead: 6 days become `minutesAgo(-8640)`.
 */
export const inDays = (days: number) => minutesAgo(-days * 24 * 60);

/** A member's side of the jobs board. All tests share its jobs, so a job's id names the company. */
export class Board {
  readonly documents: Member;
  readonly tradePath: string;

  /**
   * Private because a board is usable only once its trade is written, which `create` waits for.
   */
  private constructor(readonly member: Member) {
    this.documents = member.inProject(PROJECTS.jobsBoard);
    this.tradePath = `trades/${member.companyId}`;
  }

  /** A member with three credits, unless the trade's fields say otherwise. */
  static async create(trade: Fields = {}) {
    // The price setting is needed on the account as well as on the trade, so it is derived from
    // the trade's field; left out, it becomes false.
    const details = { canAccessJobsBoard: true, canViewJobsBoardPrices: !!trade.canViewPrices };
    const board = new Board(await Member.create({ companyV2: { details } }));
    const id = String(board.member.companyId);
    await board.setTrade({
      id,
      companyId: id,
      canExpressInterestByDefault: true,
      canExpressInterest: true,
      leadsRemaining: 3,
      ...trade,
    });
    return board;
  }

  /**
   * For company 42, "A" becomes "42-A".
   */
  jobId = (name: string) => `${this.member.companyId}-${name}`;

  setTrade = (fields: Fields) => this.documents.write(this.tradePath, fields);

  setJob = (name: string, fields: Fields) =>
    this.documents.write(`jobs/${this.jobId(name)}`, fields);

  /**
   * Leads lie beneath the trade, so their ids need no company in them.
   */
  setLead = (id: string, fields: Fields) =>
    this.documents.write(`${this.tradePath}/leads/${id}`, { id, ...fields });

  addJob = (name: string, fields: Fields = {}) =>
    this.setJob(name, {
      id: this.jobId(name),
      title: `Job ${name}`,
      description: 'The kitchen tap drips.',
      categoryId: 12,
      category: 'Plumbing',
      postcode: 'LS1 4AP',
      consumerName: 'Ann Lee',
      preferredStart: { label: 'Within a week', level: 2, option: 'WITHIN1_WEEK' },
      interestedTradesCount: 0,
      active: true,
      t: [shortIdOf(this.member.companyId)],
      dateCreated: minutesAgo(30),
      dateUpdated: minutesAgo(30),
      expiryDate: inDays(6),
      ...fields,
    });

  /** What the jobs board's back end was asked to do. */
  async interests() {
    const received = await this.member.received();
    return received
      .filter(({ path }) => path.startsWith('/api/express-interest'))
      .map(({ path, body }) => [path, body]);
  }
}

export const openBoard = (page: Page) => tab(page, 'Opportunities').click();
