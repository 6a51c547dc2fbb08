/*
 * Renders the list screen with both of its data sources mocked and checks when the failure text
 * appears. The mocked hooks read two module variables at the moment they are called, so a case
 * must set them before it renders.
 */
import { render, screen } from '@testing-library/react-native';
import { SOMETHING_WENT_WRONG } from '@/config';
import { Accreditations } from './Accreditations';

/**
 * The mock prefix is needed: Jest hoists jest.mock above the imports and lets its factories refer
 * to outside variables with such names.
 */
let mockList: [records: object[] | undefined, loading: boolean, error: Error | undefined];
let mockLibrary: object;

jest.mock('@/state', () => ({ useFeatureFlag: () => true }));
jest.mock('@/session', () => ({
  useUserContext: () => ({ companyId: 7 }),
  useCompanyContext: () => ({ company: { tradeId: 1 } }),
}));
jest.mock('@/services/firestore/useFirestoreCollection', () => ({
  useFirestoreCollection: () => mockList,
}));
jest.mock('@tanstack/react-query', () => ({ useQuery: () => mockLibrary }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));

const error = new Error('No signal');
const held = [{ accreditationId: 1, status: 'PENDING', history: [] }];
const data = [{ accreditationId: 1, name: 'Gas engineer registration' }];

// In the last case the library has failed as well, but an empty list needs no names from it, so no
// failure shows.
it.each([
  ['the list cannot be read', undefined, { data }, true],
  ['the library cannot be read', held, { error }, true],
  ['only a renewal of the library failed', held, { data, error }, false],
  ['the member holds none', [], { error }, false],
])('when %s, a failure shows only if rows are missing', async (_, records, library, isShown) => {
  // The list reports an error just when it has no records.
  mockList = [records, false, records ? undefined : error];
  mockLibrary = library;
  await render(<Accreditations />);
  expect(!!screen.queryByText(SOMETHING_WENT_WRONG)).toBe(isShown);
  expect(screen.getByText('Add new accreditation')).toBeTruthy();
});
