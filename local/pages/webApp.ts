import { escapeHtml } from '../html';
import type { Service } from '../http';
import { page } from './layout';

/** The members' web app, to which the phone app hands payments and the like. */
export const webApp: Service = {
  name: 'web-app',
  path: '/web-app',
  isUnrecorded: true,
  routes: [
    [
      'GET',
      '*',
      ({ params }) => {
        const path = params.rest || '/';
        if (path.startsWith('/payments')) {
          return page(
            'Pay Brindlewick',
            '<p>Nothing is due. Your next payment is taken on the 1st.</p>',
          );
        }
        return page('Brindlewick for members', `<p>You are at ${escapeHtml(path)}.</p>`);
      },
    ],
  ],
};
