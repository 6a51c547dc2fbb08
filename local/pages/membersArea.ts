/*
 * Serves a small website of fixed articles to a member who is known only by the `tok` in the
 * address. Each request goes through `show`, which turns the token into a company name, picks the
 * article by its path and renders it with `page`. Since no cookie or session is kept, links that
 * stay in the area have to carry the token on to the next page. Nothing here writes to the store,
 * and the forms only change what the browser shows.
 */
import { PROJECTS } from '../addresses';
import { escapeHtml } from '../html';
import type { LocalRequest, Service } from '../http';
import type { Local } from '../local';
import { type Entry, entries, page } from './layout';

/**
 * `title` and `intro` are plain text that gets escaped when shown. `entries` may be empty, and
 * then the page has no list.
 */
interface Article {
  title: string;
  intro: string;
  entries: Entry[];
}

/**
 * All three arguments go in as HTML, so they must be markup or text that needs no escaping. The
 * fields have no `name` and the handler stops the submission, so what is typed never leaves the
 * page; the thanks replace the whole form. The browser checks `required`, `min` and `max` first,
 * and `onsubmit` runs only once they hold. The handler sits in a double-quoted attribute, which is
 * why its own strings use single quotes and `role=status` has none.
 */
const form = (label: string, field: string, button: string) =>
  `<form onsubmit="event.preventDefault(); this.innerHTML = '<p role=status>Thank you, we have received it.</p>'">
<label>${label}${field}</label><button>${button}</button></form>`;

const MAIL = 'mailto:members@brindlewick.example';

/** Addresses are paths below the members' area; links that start with "/" stay in it. */
const ARTICLES: Record<string, Article & { extra?: string }> = {
  membership: {
    title: 'Login details',
    intro: 'These details let you and your team sign in to Brindlewick.',
    entries: [
      {
        title: 'Change your password',
        text: 'Last changed in March',
        href: '/membership/password',
      },
      {
        title: 'Need a hand?',
        text: 'Call 020 7946 0180, 8am to 6pm on weekdays',
        href: 'tel:02079460180',
      },
    ],
  },
  'membership/password': {
    title: 'Change your password',
    intro: 'Use at least 12 characters that you use nowhere else.',
    entries: [],
    extra: form(
      'New password',
      '<input type="password" autocomplete="new-password" required>',
      'Save',
    ),
  },
  'marketing-materials': {
    title: 'Order marketing materials',
    intro: 'Show customers that you are a vetted member.',
    entries: [
      {
        title: 'Van stickers',
        text: 'Pack of two, 40 × 30 cm, free once a year',
        href: '/marketing-materials/van-stickers',
      },
      {
        title: 'Business cards',
        text: '250 cards with your review score, £18 + VAT',
        href: '/marketing-materials/business-cards',
      },
    ],
  },
  'marketing-materials/van-stickers': {
    title: 'Van stickers',
    intro: 'We send them to your business address within five working days.',
    entries: [],
    extra: form('Packs', '<input type="number" min="1" max="3" value="1" required>', 'Order'),
  },
  'marketing-materials/business-cards': {
    title: 'Business cards',
    intro: 'Printed on 400 gsm card with your logo and review score.',
    entries: [],
    extra: form('Name on the cards', '<input required>', 'Order'),
  },
  offers: {
    title: 'Offers & discounts',
    intro: 'Savings that our partners give to members.',
    entries: [
      { title: 'Tool hire', text: '15% off weekly hire', href: '/offers/tool-hire' },
      {
        title: 'Van insurance',
        text: 'Two months free with a yearly policy',
        href: 'https://insurance.example/brindlewick',
      },
      {
        title: 'Workwear',
        text: '20% off boots and jackets',
        href: 'https://workwear.example/members',
      },
    ],
  },
  'offers/tool-hire': {
    title: 'Tool hire',
    intro: 'Quote BWK15 at any branch, or when you book by phone.',
    entries: [{ title: 'Book by phone', text: '020 7946 0233', href: 'tel:02079460233' }],
  },
  'useful-documents': {
    title: 'Useful documents',
    intro: 'Templates and guides for your business.',
    entries: [
      {
        title: 'Contract for small works',
        text: 'One page, ready to sign',
        href: '/useful-documents/contract',
      },
      {
        title: 'Risk assessment',
        text: 'A form to fill in on site',
        href: '/useful-documents/risk-assessment',
      },
      {
        title: 'Health and safety for small firms',
        text: 'An outside guide',
        href: 'https://safety.example/small-firms',
      },
    ],
  },
  'useful-documents/contract': {
    title: 'Contract for small works',
    intro:
      'The trader carries out the work described in the quote. The customer pays within 14 days of completion.',
    entries: [],
  },
  'useful-documents/risk-assessment': {
    title: 'Risk assessment',
    intro: 'List each hazard, who may be harmed and what you do about it.',
    entries: [],
  },
  'whistle-blower': {
    title: 'Whistleblowing',
    intro: 'Tell us in confidence about a member who puts customers at risk.',
    entries: [{ title: 'Write to us instead', text: 'members@brindlewick.example', href: MAIL }],
    extra: form('What happened?', '<textarea rows="6" required></textarea>', 'Send'),
  },
  'vetting-information': {
    title: 'Accreditations',
    intro: 'What you have proved to us so far is listed in the app, under Accreditations.',
    entries: [{ title: 'Ask about a document', text: 'We answer within two days', href: MAIL }],
  },
};

/** The members' website inside the app. The address carries the identity token of the member. */
export function createMembersArea({ accounts, identity, store }: Local): Service {
  // Serves both as the path of the service and as the prefix of inner links, so the two can't
  // drift apart.
  const base = '/members-area';

  // Gives undefined when the token leads to no account, but an empty string when the account
  // exists and its company has no name. Callers must compare with undefined, as a test for falsy
  // values would turn the second member away.
  const companyNameOf = async (token: string) => {
    const account = accounts.byUid((await identity.verify(token))?.sub);
    if (!account) return undefined;
    return String(store.read(PROJECTS.main, `company/${account.companyId}`)?.name ?? '');
  };

  // The token is checked before the path, so a visitor without a valid one gets 401 even for a
  // page that doesn't exist.
  async function show({ params, url }: LocalRequest) {
    const token = url.searchParams.get('tok') ?? '';
    const company = await companyNameOf(token);
    if (company === undefined) {
      return page('Please sign in again', '<p>Close this page and open it from the app.</p>', 401);
    }
    // Takes off one slash at each end to match the keys of ARTICLES: "/membership/password/"
    // becomes "membership/password". The bare address gives an empty key, which has no article and
    // so ends in 404.
    const path = params.rest!.replace(/^\/|\/$/g, '');
    const article = ARTICLES[path];
    if (!article) return page('Page not found', '<p>This page has moved or never was.</p>', 404);
    // "/offers/tool-hire" becomes "/members-area/offers/tool-hire?viewapp=true&tok=…". Links with
    // "https:", "tel:" or "mailto:" stay as they are, so the token isn't passed to other sites.
    // The entries are copied because ARTICLES is shared by all requests, and writing to it would
    // leave one member's token in the next member's page.
    const links = article.entries.map(entry =>
      entry.href?.startsWith('/')
        ? { ...entry, href: `${base}${entry.href}?viewapp=true&tok=${encodeURIComponent(token)}` }
        : entry,
    );
    // Company and intro are escaped here, while `entries` escapes its own fields and `extra` is
    // already HTML.
    return page(
      article.title,
      `<p>${escapeHtml(company)}</p><p>${escapeHtml(article.intro)}</p>
${links.length > 0 ? entries(links) : ''}${article.extra ?? ''}`,
    );
  }

  return { name: 'members-area', path: base, isUnrecorded: true, routes: [['GET', '*', show]] };
}
