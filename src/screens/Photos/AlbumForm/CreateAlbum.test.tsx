import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CreateAlbumWeb } from './CreateAlbum';

const mockNavigate = jest.fn();
const mockAlbums = { createPhotoAlbum: jest.fn(), discardPhotoAlbum: jest.fn(async () => {}) };

jest.mock('@react-navigation/native', () => {
  const navigation = {
    setOptions: () => {},
    addListener: () => () => {},
    isFocused: () => true,
    getState: () => ({ routes: [{ key: 'photos' }] }),
    navigate: mockNavigate,
  };
  return {
    ...jest.requireActual('@react-navigation/native'),
    useNavigation: () => navigation,
    useIsFocused: () => true,
    useRoute: () => ({ key: 'photos', name: 'Photos' }),
  };
});
jest.mock('../data/usePhotoAlbums', () => ({ usePhotoAlbums: () => mockAlbums }));
jest.mock('../data/useAddItem', () => ({ drawId: () => 'new' }));
jest.mock('../parts/toasts', () => ({ showError: () => {}, showSuccess: () => {} }));

const hideModal = jest.fn();
beforeEach(() => jest.clearAllMocks());

async function create(write: () => Promise<void>) {
  mockAlbums.createPhotoAlbum.mockImplementationOnce(write);
  await render(<CreateAlbumWeb hideModal={hideModal} />);
  await fireEvent.changeText(screen.getByLabelText('Album title'), 'Baths');
  await fireEvent.changeText(screen.getByLabelText('Enter description'), 'Recent work');
  await fireEvent.press(screen.getByText('Create album'));
}

test('an album whose creation failed is taken back when the form is given up', async () => {
  await create(() => Promise.reject(new Error('No answer')));
  await fireEvent.press(screen.getByLabelText('Close'));
  await fireEvent.press(screen.getByText('Yes, ignore changes'));
  expect(hideModal).toHaveBeenCalled();
  expect(mockAlbums.discardPhotoAlbum).toHaveBeenCalledWith('new');
});

test('whoever closes the form while the album is made is not led into it', async () => {
  let finish = () => {};
  const made = new Promise<void>(resolve => {
    finish = resolve;
  });
  await create(() => made);
  await fireEvent.press(screen.getByLabelText('Close'));
  await act(async () => finish());
  expect(hideModal).toHaveBeenCalled();
  expect(mockNavigate).not.toHaveBeenCalled();
});
