import { render } from '@testing-library/react-native';
import { Suspense, use } from 'react';
import { accreditationsUploadService } from '@/services/storage';
import { AccreditationUpdateForm } from './AccreditationUpdateForm';

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));

/** As the navigator freezes a screen that lies beneath another one. */
const forever = new Promise<never>(() => {});
const Freezer = () => use(forever);

const screen = (isFrozen: boolean) => (
  <Suspense fallback={null}>
    {isFrozen && <Freezer />}
    <AccreditationUpdateForm
      accreditation={{ accreditationId: 1, name: 'Gas', canExpire: false, requiresApproval: false }}
      companyAccreditation={{
        accreditationId: 1,
        isDeleted: false,
        status: undefined,
        history: [],
        modifiedDate: new Date(),
      }}
      updateAccreditation={jest.fn()}
    />
  </Suspense>
);

test('an upload outlasts a while beneath another screen', async () => {
  const clear = jest.spyOn(accreditationsUploadService, 'clear');
  const { rerender } = await render(screen(false));
  await rerender(screen(true));
  await rerender(screen(false));
  expect(clear).toHaveBeenCalledTimes(1);
});
