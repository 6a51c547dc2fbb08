/*
 * Keeps the useful documents route registered under its name and path, with NotInThisVersion as
 * its screen.
 */
import { USEFUL_DOCUMENTS_SCREEN } from '@/config';
import type { RouteItem } from '@/navigation';
import { NotInThisVersion } from '@/screens/NotInThisVersion';

export const usefulDocumentsRoutes: RouteItem[] = [
  {
    key: 'useful_documents',
    name: USEFUL_DOCUMENTS_SCREEN,
    component: NotInThisVersion,
    path: 'useful-documents',
  },
];
