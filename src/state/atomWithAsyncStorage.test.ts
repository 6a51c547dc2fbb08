import { createStore } from 'jotai';
import { deviceStore } from '@/services/deviceStore';
import { atomWithAsyncStorage } from './atomWithAsyncStorage';

const options = { getOnInit: true };

test.each([
  ['{"a":1}', { a: 1 }],
  ['null', {}],
  ['[1]', {}],
  ['{"a":', {}],
])('stored %s', async (stored, expected) => {
  await deviceStore.write('counts', stored);
  const cell = atomWithAsyncStorage<object>('counts', {}, options);
  expect(await createStore().get(cell)).toEqual(expected);
});

test('changes made while the stored value is being read apply to it, and all count', async () => {
  await deviceStore.write('counts', '{"a":1}');
  const store = createStore();
  const cell = atomWithAsyncStorage<Record<string, number>>('counts', {}, options);
  await Promise.all([
    store.set(cell, counts => ({ ...counts, b: 2 })),
    store.set(cell, counts => ({ ...counts, c: 3 })),
  ]);
  expect(await store.get(cell)).toEqual({ a: 1, b: 2, c: 3 });
  expect(await createStore().get(atomWithAsyncStorage('counts', {}, options))).toEqual({
    a: 1,
    b: 2,
    c: 3,
  });
});
