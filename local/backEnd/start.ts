import { watchInterests } from '../jobsBoard/homeowners';
import type { Local } from '../local';
import { watchImages } from './images';
import { watchLeads } from './leads';
import { watchReviewReplies } from './reviewReplies';
import { watchReviewRequests } from './reviewRequests';

/** The directory's own systems: they watch what members write and finish the work. */
export function startBackEnd(local: Local) {
  const stops = [
    watchLeads(local),
    watchInterests(local),
    watchReviewRequests(local),
    watchReviewReplies(local),
    watchImages(local),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
