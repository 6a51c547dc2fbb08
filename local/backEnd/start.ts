import type { Local } from '../local';
import { watchAlbums } from './albums';
import { watchImages } from './images';
import { watchLeads } from './leads';
import { watchReviewRequests } from './reviewRequests';

/** The directory's own systems: they watch what members write and finish the work. */
export function startBackEnd(local: Local) {
  const stops = [
    watchLeads(local),
    watchReviewRequests(local),
    watchImages(local),
    watchAlbums(local),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
