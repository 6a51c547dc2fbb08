import type { Service } from '../http';
import { entries, page } from './layout';

const DOCUMENTS = [
  { title: 'Photo ID', text: 'Received' },
  { title: 'Proof of address', text: 'Received' },
  { title: 'Public liability insurance', text: 'Still needed: a policy of at least £1 million' },
  { title: 'Three customer references', text: 'Still needed: two more' },
];

/** Where applicants hand in what their vetting needs. */
export const vetting: Service = {
  name: 'vetting',
  path: '/vetting',
  isUnrecorded: true,
  routes: [
    [
      'GET',
      '*',
      () =>
        page(
          'Applicant area',
          `<p>Two of four documents are with us.</p>${entries(DOCUMENTS)}
<p><a href="mailto:vetting@brindlewick.example">Ask the vetting team</a></p>`,
        ),
    ],
  ],
};
