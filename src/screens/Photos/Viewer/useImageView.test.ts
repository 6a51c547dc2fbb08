import { act, renderHook } from '@testing-library/react-native';
import type { Image } from '@/schemas';
import { useImageView } from './useImageView';

let mockWrite: Promise<void>;
jest.mock('../data/usePhotos', () => ({
  usePhotos: () => ({ deleteImagesFromAlbum: () => mockWrite, moveImageTo: () => mockWrite }),
}));
jest.mock('../parts/toasts', () => ({
  ...jest.requireActual('../parts/toasts'),
  showSuccess: () => {},
}));

const album = [{ id: 'a' }, { id: 'b' }] as Image[];

test.each([
  ['delete', 'handleDelete'],
  ['confirmMove', 'handleMove'],
] as const)(
  'the end of a slow "%s" leaves the question about the next photo open',
  async (task, handle) => {
    let finish = () => {};
    mockWrite = new Promise(resolve => {
      finish = resolve;
    });
    const { result } = await renderHook(() => useImageView('baths', album, 'a'));
    const view = () => result.current;
    await act(() => view().handleAlbumMoveSelect({ id: 'boilers' } as never));
    await act(() => view().begin(task));
    await act(() => void view()[handle]());
    await act(() => view().end(task));
    await act(() => view().showIndex(1));
    await act(() => view().begin(task));

    await act(async () => finish());
    expect(view()).toMatchObject({ image: { id: 'b' }, images: [{ id: 'b' }], task });
  },
);
