/**
 * Holds the words of the two help pages as plain data, one list for members with credits and one
 * for those who pay per lead. An entry is a question with its answer, and the page shows the
 * entries in the order of the list. A paragraph is split into runs whose position decides their
 * weight: the first is normal, the second bold, the third normal again. A paragraph that is to
 * open in bold therefore needs an empty run in front.
 */
export interface HelpEntry {
  /**
   * Serves as the link, the heading and the React key, so no two entries of one list may share it.
   */
  title: string;
  /** The runs of each are normal and bold by turns. */
  paragraphs: string[][];
  /**
   * Shown after all the paragraphs. Each text is its own key, so it must not occur twice in an
   * entry.
   */
  bullets?: string[];
}

const WHAT_ARE_OPPORTUNITIES = 'What are Opportunities?';

/**
 * Both lists open with this paragraph, so a change shows on both pages. Its three runs come out
 * normal, bold, normal. The spaces around the bold words belong to the normal runs; adding or
 * removing a single run would swap the weight of all that follow.
 */
const RECENT_JOBS = [
  'Opportunities are jobs that homeowners near you have posted recently because they want several quotes. You will find them in the ',
  'list of available leads',
  ', which every local trade in the job’s category can see. Read the details first, and express interest only in the work you want.',
];

/**
 * Several answers state the same rules and have to change together. The 48 hours to answer appear
 * in three entries here and in two of the pay-per-lead list. The limit of three trades is also
 * behind "more than two others" and the first of the bullets. The bullets quote the filter "Be the
 * first to respond", so its wording matters here too.
 */
export const CREDITS_HELP: HelpEntry[] = [
  {
    title: WHAT_ARE_OPPORTUNITIES,
    paragraphs: [
      RECENT_JOBS,
      [
        'They come on top of the leads in your Jobs tab. Each time you express interest you use one of the ',
        'extra leads that your membership includes at no extra cost.',
      ],
    ],
  },
  {
    title: 'Has the homeowner already been in contact with other tradespeople?',
    paragraphs: [
      [
        '',
        'Each lead shows how many tradespeople have responded.',
        ' If it says “Be the first to respond”, nobody has through Opportunities yet. You are never up against more than two others here: ',
        'after three expressions of interest, a lead is taken off the Opportunities tab.',
      ],
    ],
  },
  {
    title: 'When do I get the customer’s contact details?',
    paragraphs: [
      [
        'As soon as the homeowner accepts your interest. They have ',
        '48 hours',
        ' to do so. We send you a push notification and an email when they share their details, so there is no need to keep checking.',
      ],
    ],
  },
  {
    title: 'What does “Awaiting response” mean?',
    paragraphs: [
      [
        '',
        'Awaiting response',
        ' means that we have told the homeowner you are interested and they have not answered yet. They have ',
        '48 hours',
        ' to share their contact details or decline. You don’t need to do anything meanwhile, and you can express interest in other leads.',
      ],
    ],
  },
  {
    title: 'Where do I find the contact details that a homeowner has shared?',
    paragraphs: [
      [
        'The lead moves from Opportunities to your ',
        'Jobs tab',
        '. Open it there to call, text or email the homeowner. They may be hearing from other trades too, so get in touch the same day if you can.',
      ],
    ],
  },
  {
    title: 'What happens when a lead is marked as unavailable?',
    paragraphs: [
      [
        'If the homeowner declines, or doesn’t answer within 48 hours, the lead changes from “Awaiting response” to ',
        'Unavailable',
        '. You lose nothing: the extra lead is returned to you automatically, ready to use on another job.',
      ],
    ],
  },
  {
    title: 'How do I make the most of my extra leads?',
    paragraphs: [
      [
        'Your extra leads come ',
        'at no extra cost',
        ', and your allowance renews on the ',
        'first day of each billing cycle',
        '. Unused ones expire, so there is nothing to gain by saving them.',
      ],
      ['To turn more of them into work:'],
    ],
    bullets: [
      'Look in every day. Only three trades can respond to a lead, so good ones go quickly.',
      'Filter by “Be the first to respond”, category and start date to find the jobs that fit your diary.',
      'Keep your profile, photos and reviews up to date. They help the homeowner to choose you.',
      'Tap the number of leads at the top of Opportunities to see when yours renew or end.',
    ],
  },
];

/**
 * Differs from the credits list in what a lead costs: here the member pays the shown price once
 * the homeowner accepts, and nothing after a refusal or 48 hours without an answer. The last entry
 * leads the member to the spend screen by quoting its menu item, so a new name there must be
 * repeated here.
 */
export const PAY_PER_LEAD_HELP: HelpEntry[] = [
  {
    title: WHAT_ARE_OPPORTUNITIES,
    paragraphs: [
      RECENT_JOBS,
      [
        'Each lead shows how many tradespeople have responded. After three expressions of interest, it is taken off the ',
        'Opportunities tab.',
      ],
      ['Looking is free, and you see the price of a lead before you commit to anything.'],
    ],
  },
  {
    title: 'What happens after I express interest in a lead?',
    paragraphs: [
      [
        'We tell the homeowner that you are interested, and they have ',
        '48 hours',
        ' to answer. If they accept, we email you their contact details and the lead moves to your ',
        'Jobs tab',
        '. They may be hearing from other trades too, so get in touch the same day if you can.',
      ],
    ],
  },
  {
    title: 'How am I charged?',
    paragraphs: [
      [
        'You pay the price shown on the lead, and only if the homeowner accepts your interest and shares their contact details. If they decline, or don’t answer within 48 hours, the lead is free.',
      ],
      [
        'The charges appear on your monthly invoice. They come in addition to any campaign budget, and that budget does not cap them.',
      ],
    ],
  },
  {
    title: 'How can I track my spend?',
    paragraphs: [
      [
        'Open “Opportunities leads spend” in the menu, under My billing. It shows your confirmed spend month by month and, for this month, the pending spend on leads that are still awaiting a homeowner’s response.',
      ],
    ],
  },
];
