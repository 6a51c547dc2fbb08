export interface RecordQueueSettings<Entry> {
  /** The most records that one send takes; a queue that holds as many is sent at once. */
  batchSize: number;
  intervalMs: number;
  resendLimit: number;
  /** Resolves with the records that were refused; rejects when the whole batch failed. */
  send(records: Entry[]): Promise<Entry[]>;
}

/** What a queue keeps while nobody knows yet whether the member allows it to send. */
const HELD_RECORDS = 200;

/**
 * Sends records in the order in which they came, one batch at a time. Until `setEnabled` is called
 * for the first time the records are held, so that nothing leaves before the member's choice is known.
 */
export class RecordQueue<Entry> {
  private waiting: { record: Entry; failures: number }[] = [];
  private enabled?: boolean;
  private timer?: ReturnType<typeof setTimeout>;
  private sending = false;
  private isHurried = false;

  constructor(private readonly settings: RecordQueueSettings<Entry>) {}

  add(record: Entry) {
    if (this.enabled === false) return;
    this.waiting.push({ record, failures: 0 });
    if (this.enabled === undefined && this.waiting.length > HELD_RECORDS) this.waiting.shift();
    this.schedule();
  }

  setEnabled(enabled: boolean) {
    this.enabled = enabled;
    if (!enabled) this.waiting = [];
    this.schedule();
  }

  /** Sends what is waiting without the timer, which Android stops in the background. */
  sendNow() {
    this.isHurried = true;
    this.schedule();
  }

  private schedule() {
    if (this.waiting.length === 0) this.isHurried = false;
    if (!this.enabled || this.sending || this.waiting.length === 0) return;
    const isDue = this.isHurried || this.waiting.length >= this.settings.batchSize;
    if (isDue && !this.waiting[0]?.failures) {
      void this.flush();
    } else {
      this.timer ??= setTimeout(() => void this.flush(), this.settings.intervalMs);
    }
  }

  private async flush() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.enabled || this.sending) return;

    this.sending = true;
    const batch = this.waiting.splice(0, this.settings.batchSize);
    const records = batch.map(entry => entry.record);
    const refused = new Set(await this.settings.send(records).catch(() => records));
    const again = batch
      .filter(entry => refused.has(entry.record) && entry.failures < this.settings.resendLimit)
      .map(entry => ({ ...entry, failures: entry.failures + 1 }));
    if (this.enabled) this.waiting.unshift(...again);
    this.sending = false;
    this.schedule();
  }
}
