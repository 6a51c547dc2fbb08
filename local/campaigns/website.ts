/*
 * Answers the app's requests for public web content: a page of questions and answers about lead
 * pricing, a drawn picture for each category in the table, and the logos, whose route comes from
 * another module. A picture's id is looked up in a constant table, and the two strings found there
 * are set into a common SVG frame. The pricing page goes from a constant list through the shared
 * page layout. The two handlers written here keep no state, so their requests may come in any
 * order.
 */
import { logoRoute } from '../accreditations/logos';
import { HttpError, Reply, type Service } from '../http';
import { entries, page } from '../pages/layout';

/** By category id: the ground's colour and the drawing, on a square of 96. */
const THUMBNAILS: Record<string, [ground: string, drawing: string]> = {
  100: [
    '#dcecfb',
    `<path d="M14 42h38q14 0 14 14" fill="none" stroke="#6f8296" stroke-width="13"/>
<rect x="12" y="30" width="7" height="24" rx="2" fill="#52657a"/><rect x="57" y="54" width="18" height="6" rx="2" fill="#52657a"/>
<path d="M40 36V22M30 21h20" stroke="#52657a" stroke-width="6" stroke-linecap="round"/>
<path d="M66 65q7 9 7 13a7 7 0 0 1-14 0q0-4 7-13z" fill="#2b8be6"/>`,
  ],
  120: [
    '#fde7d9',
    `<path d="M37 72v24M48 72v24M59 72v24" stroke="#c57b48" stroke-width="5"/>
<rect x="25" y="13" width="46" height="62" rx="6" fill="#fff"/>
<path d="M48 22q12 12 12 20a12 12 0 0 1-24 0q0-5 5-10 2 4 4 4 0-8 3-14z" fill="#f0702f"/>
<path d="M48 39q5 5 5 9a5 5 0 0 1-10 0q0-4 5-9z" fill="#f8d241"/>
<rect x="33" y="61" width="18" height="7" rx="2" fill="#1d2c3b"/><circle cx="60" cy="64.5" r="4" fill="#8c969e"/>`,
  ],
  140: [
    '#d6eeea',
    `<path d="M26 50V26q0-8 9-8t9 8" fill="none" stroke="#6f8296" stroke-width="4"/><path d="M36 32a8 7 0 0 1 16 0z" fill="#52657a"/>
<g fill="#8fcbe8"><circle cx="60" cy="47" r="7"/><circle cx="70" cy="48" r="5"/><circle cx="67" cy="34" r="3"/></g>
<path d="M30 72l-3 9M66 72l3 9" stroke="#52657a" stroke-width="5" stroke-linecap="round"/>
<path d="M16 53h64v6q0 16-16 16H32q-16 0-16-16z" fill="#fff"/><rect x="12" y="48" width="72" height="7" rx="3.5" fill="#3a9d8f"/>`,
  ],
  160: [
    '#1f3a5f',
    `<path d="M48 14a23 23 0 0 1 14 41q-3 3-3 9H37q0-6-3-9a23 23 0 0 1 14-41z" fill="#f8d241"/>
<path d="M51 24L39 42h8l-2 13 12-19h-8z" fill="#1f3a5f"/>
<path d="M39 70h18M42 78h12" stroke="#c9d6e4" stroke-width="6" stroke-linecap="round"/>`,
  ],
  180: [
    '#d5e8fa',
    `<rect x="20" y="58" width="56" height="38" fill="#f6ead7"/><rect x="60" y="18" width="10" height="22" fill="#8f3f2a"/>
<path d="M22 30h52l13 32H9z" fill="#d05a3a"/><path d="M18 41h60M14 52h68M35 30v11M48 30v11M61 30v11M28 41v11M42 41v11M55 41v11M68 41v11M22 52v10M35 52v10M48 52v10M61 52v10M74 52v10" stroke="#a8432a" stroke-width="1.5"/>
<path d="M28 70h14v14H28zM54 70h14v26H54z" fill="#3f6ea3"/>`,
  ],
  200: [
    '#f6ead7',
    `<g transform="rotate(-24 48 44)"><path d="M34 28l54 10v14l-4.5 5-4.5-5-4.5 5-4.5-5-4.5 5-4.5-5-4.5 5-4.5-5-4.5 5-4.5-5-4.5 5-4.5-5z" fill="#8c9cab"/>
<rect x="15" y="30" width="18" height="22" rx="6" fill="none" stroke="#b3402c" stroke-width="8"/></g>
<rect x="10" y="70" width="76" height="14" rx="2" fill="#c08a52"/><path d="M18 75h26M50 79h28" stroke="#9a6a38" stroke-width="2" stroke-linecap="round"/>`,
  ],
  220: [
    '#ece4f7',
    `<path d="M22 0h46v26H22z" fill="#c3aeea"/><path d="M70 30h8v19H47v12" fill="none" stroke="#6f8296" stroke-width="4" stroke-linejoin="round"/>
<rect x="18" y="20" width="54" height="20" rx="6" fill="#7a55c7"/><rect x="41" y="58" width="12" height="28" rx="4" fill="#e6a04c"/>`,
  ],
  240: [
    '#e2f2d9',
    `<circle cx="78" cy="18" r="8" fill="#f8d241"/><path d="M0 80q48-12 96 0v16H0z" fill="#6fb35c"/><rect x="42" y="50" width="9" height="31" rx="2" fill="#8a5a34"/>
<g fill="#3f8f4a"><circle cx="46" cy="31" r="17"/><circle cx="33" cy="46" r="14"/><circle cx="60" cy="46" r="14"/><circle cx="46" cy="47" r="12"/></g>
<g fill="#f0702f"><circle cx="42" cy="28" r="3"/><circle cx="59" cy="45" r="3"/><circle cx="34" cy="48" r="3"/></g>`,
  ],
  260: [
    '#fdf0cf',
    `<path d="M28 44a20 22 0 0 1 40 0z" fill="#f2b313"/><rect x="44" y="18" width="8" height="16" rx="3" fill="#d99400"/><rect x="22" y="42" width="52" height="6" rx="3" fill="#d99400"/>
<path d="M23 50h24v10H23zM49 50h24v10H49zM10 62h24v10H10zM36 62h24v10H36zM62 62h24v10H62zM10 74h11v10H10zM23 74h24v10H23zM49 74h24v10H49zM75 74h11v10H75z" fill="#c9543a"/>`,
  ],
};

/**
 * `entries` and `page` turn this list into the page anew at each request. The answers are plain
 * text that no code here derives from how budgets work, so a change to those rules has to be
 * carried over by hand.
 */
const LEAD_PRICING = [
  {
    title: 'What decides the price of a lead?',
    text: 'The type of work, and how the homeowner reaches you. A phone call costs more than a click on your website.',
  },
  {
    title: 'Will I always spend my whole budget?',
    text: 'No. You pay only for the leads that you receive, and demand changes with the season and the area.',
  },
  {
    title: 'What happens when my budget is used up?',
    text: 'Your campaign pauses until the next month begins, or until you raise its budget.',
  },
  {
    title: 'When does a new budget apply?',
    text: 'A higher budget applies at once, a lower one from the first day of next month.',
  },
];

/** What the app shows of the public web sites. */
export const website: Service = {
  name: 'website',
  path: '/website',
  isUnrecorded: true,
  routes: [
    logoRoute,
    ['GET', '/lead-pricing', () => page('How lead pricing works', entries(LEAD_PRICING))],
    [
      'GET',
      '/public/category/thumbnail/:id.jpg',
      ({ params }) => {
        // `Number` turns the text from the path into a number, which the lookup turns back into a
        // key: "120" and "0120" both find the entry 120. Text that is no number becomes NaN, and
        // the table has no key "NaN". This also keeps a word such as "constructor" from finding a
        // property that plain objects inherit.
        const thumbnail = THUMBNAILS[Number(params.id)];
        // An id without an entry, such as 130, gives undefined, which can't be taken apart on the
        // next line; the check turns that into a 404.
        if (!thumbnail) throw new HttpError(404, 'No such picture');
        const [ground, drawing] = thumbnail;
        // SVG paints in document order, so the ground must come before the drawing or it would
        // cover it. The view box has the 96 units for which the drawings are made and is shown at
        // 192 pixels, so a stroke 13 units wide comes out at 26. Both strings go in unescaped: a
        // table entry has to be valid markup by itself.
        const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="192" height="192"><rect width="96" height="96" fill="${ground}"/>${drawing}</svg>`;
        // The route's path ends in .jpg while the body is SVG text, so this header is what tells
        // the client how to read it.
        return new Reply(200, picture, { 'Content-Type': 'image/svg+xml' });
      },
    ],
  ],
};
