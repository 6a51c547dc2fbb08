import { replaceEqualDeep } from '@tanstack/react-query';
import { useState } from 'react';
import { useCompanyContext } from '@/session';
import { sortedAlbums } from '../rules/lists';

/**
 * The company's albums in their order. Each change of the company's record makes new objects: what
 * is the same keeps its old one, so that the grid isn't drawn again, also behind other screens.
 */
export function useAlbums() {
  const stored = sortedAlbums(useCompanyContext().companyV2);
  const [known, setKnown] = useState(stored);
  const albums = replaceEqualDeep(known, stored);
  if (albums !== known) setKnown(albums);
  return albums;
}
