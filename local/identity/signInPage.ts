/*
 * Builds the sign-in form as one HTML text, with the known members as suggestions for the e-mail
 * field. The same function serves the first visit and a failed try, which passes the typed address
 * and a message. Each value is escaped where it enters the markup; the finished options are markup
 * already and go in unchanged.
 */
import type { Account } from '../accounts';
import { escapeHtml } from '../html';

/** `error`: why the last try failed. */
export function signInPage(accounts: Account[], email = '', error = '') {
  // The browser fills in the e-mail address and shows `about` beside it as a hint.
  const suggestions = accounts
    .map(a => `<option value="${escapeHtml(a.email)}">${escapeHtml(a.about ?? '')}</option>`)
    .join('');
  // The form has no action, so it posts back to the address it was loaded from, which holds the id
  // of the interaction. An empty `error` makes the `&&` below yield an empty text, so no alert
  // appears. The field names must match those that the sign-in handler reads: `email` and
  // `password`.
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Sign in to Brindlewick</title>
<link rel="icon" href="data:,">
<style>
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 24px 16px;
    background: #f1f5fa; color: #15253a; font: 16px/1.5 "Open Sans", system-ui, sans-serif }
  form { width: 100%; max-width: 400px; padding: 32px 24px; background: #fff; border-radius: 12px;
    box-shadow: 0 2px 16px rgb(16 42 82 / .12) }
  h1 { margin: 0; font-size: 24px; line-height: 1.25 }
  p { margin: 8px 0 0; color: #55657a }
  label { display: block; margin-top: 20px; font-weight: 600 }
  input { display: block; width: 100%; height: 48px; margin-top: 6px; padding: 0 12px; font: inherit;
    font-weight: 400; color: inherit; background: #fff; border: 1px solid #8a9bb0; border-radius: 6px }
  button { width: 100%; height: 48px; margin-top: 28px; font: inherit; font-weight: 600; color: #fff;
    background: #145aa0; border: 0; border-radius: 24px; cursor: pointer }
  button:hover { background: #0f4680 }
  :focus-visible { outline: 3px solid #7fb2e6; outline-offset: 1px }
  [role=alert] { margin-top: 16px; padding: 10px 12px; color: #8f1d1d; background: #fdecec; border-radius: 6px }
</style>
<form method="post">
  <h1>Sign in</h1>
  <p>Use the e-mail address of your Brindlewick membership.</p>
  ${error && `<p role="alert">${escapeHtml(error)}</p>`}
  <label>E-mail address
    <input name="email" type="email" autocomplete="username" list="accounts" required autofocus value="${escapeHtml(email)}">
  </label>
  <datalist id="accounts">${suggestions}</datalist>
  <label>Password
    <input name="password" type="password" autocomplete="current-password" required>
  </label>
  <button type="submit">Sign in</button>
</form>
</html>`;
}
