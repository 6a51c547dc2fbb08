import * as monitoring from './monitoring';

export interface ErrorReportOptions {
  extra?: Record<string, unknown>;
  /** Where it failed: `module`, `method` and, where useful, `call`. A tag wins over an extra of its name. */
  tags?: Record<string, unknown>;
}

/** Reports a failure. Nobody waits for it, and it never fails. */
export function captureException(error: unknown, { extra, tags }: ErrorReportOptions = {}) {
  monitoring.captureException(error, { ...extra, ...tags }).catch(() => {});
}

/** Records a step that led to what happened later. */
export function addBreadcrumb(name: string, data?: object) {
  monitoring.addAction(name, data).catch(() => {});
}
