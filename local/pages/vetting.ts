/*
 * Serves two fixed pages for applicants: one on the insurance document, and a list of documents
 * for other paths below "/vetting". No request data or stored state is read, so every applicant
 * sees the same.
 */
import type { Service } from '../http';
import { entries, page } from './layout';

/**
 * The sentence "Two of four documents" below is written by hand and has to change along with this
 * list. `href` is used as it stands, so it must include "/vetting".
 */
const DOCUMENTS = [
  { title: 'Photo ID', text: 'Received' },
  { title: 'Proof of address', text: 'Received' },
  {
    title: 'Public liability insurance',
    text: 'Still needed: a policy of at least £1 million',
    href: '/vetting/insurance',
  },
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
      '/insurance',
      () =>
        page(
          'Public liability insurance',
          `<p>Send us the schedule of your policy. It must name your business and the day it ends.</p>
<p><a href="tel:02079460190">Call the vetting team</a></p>
<p><a href="/vetting/">All documents</a></p>`,
        ),
    ],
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
