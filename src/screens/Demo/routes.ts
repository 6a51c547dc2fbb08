import {
  config,
  DEMO_CLOUD_STORAGE,
  DEMO_DISTRICTS_MAP,
  DEMO_DOC_UPLOAD,
  DEMO_MAP,
  DEMO_SCREEN,
} from '@/config';
import type { RouteItem } from '@/navigation';
import { lazyScreen } from '@/navigation';

/** Pages for developers; a production build has none. */
export const demoRoutes: RouteItem[] =
  config.environmentName === 'production'
    ? []
    : [
        {
          key: 'demo',
          name: DEMO_SCREEN,
          component: lazyScreen(async () => (await import('./Demo')).Demo),
          path: 'demo',
        },
        {
          key: 'demo_cloud_storage',
          name: DEMO_CLOUD_STORAGE,
          component: lazyScreen(
            async () => (await import('./uploads/CloudStorageDemo')).CloudStorageDemo,
          ),
          path: 'demo/cloud-storage',
        },
        {
          key: 'demo_doc_upload',
          name: DEMO_DOC_UPLOAD,
          component: lazyScreen(
            async () => (await import('./uploads/DocUploadDemo')).DocUploadDemo,
          ),
          path: 'demo/doc-upload',
        },
        {
          key: 'demo_map',
          name: DEMO_MAP,
          component: lazyScreen(async () => (await import('./maps/MapDemo')).MapDemo),
          path: 'demo/map',
        },
        {
          key: 'demo_districts_map',
          name: DEMO_DISTRICTS_MAP,
          component: lazyScreen(
            async () => (await import('./maps/MapDistrictsDemo')).MapDistrictsDemo,
          ),
          path: 'demo/districts-map',
        },
      ];
