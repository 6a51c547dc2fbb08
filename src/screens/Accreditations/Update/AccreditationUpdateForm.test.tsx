/*
 * Tests how the update form behaves over time: when it is hidden and shown again, and when its
 * record changes beneath it. Both tests render once and then rerender the same tree with other
 * arguments, so the form keeps its state in between.
 */
import { render, screen } from '@testing-library/react-native';
import { Suspense, use } from 'react';
import type { CompanyAccreditation } from '@/schemas';
import { accreditationsUploadService } from '@/services/storage';
import { AccreditationUpdateForm } from './AccreditationUpdateForm';

jest.mock('@/session', () => ({ useUserContext: () => ({ companyId: 7 }) }));

/** As the navigator freezes a screen that lies beneath another one. */
const forever = new Promise<never>(() => {});
/**
 * Suspends for good, as the promise does not settle. The Suspense boundary then hides the form
 * next to it, which cleans up layout effects but keeps state and refs.
 */
const Freezer = () => use(forever);

const form = (record: Partial<CompanyAccreditation> = {}, isFrozen = false) => (
  <Suspense fallback={null}>
    {isFrozen && <Freezer />}
    <AccreditationUpdateForm
      accreditation={{ accreditationId: 1, name: 'Gas', canExpire: true, requiresApproval: true }}
      companyAccreditation={{
        accreditationId: 1,
        isDeleted: false,
        status: undefined,
        history: [],
        modifiedDate: new Date(),
        ...record,
      }}
      updateAccreditation={jest.fn()}
      onUnsavedWork={jest.fn()}
    />
  </Suspense>
);

test('an upload outlasts a while beneath another screen', async () => {
  const clear = jest.spyOn(accreditationsUploadService, 'clear');
  const { rerender } = await render(form());
  await rerender(form({}, true));
  await rerender(form());
  // The one call stems from the first mount. Showing the form again reruns its layout effect,
  // which must not clear a second time.
  expect(clear).toHaveBeenCalledTimes(1);
});

test('an untouched form follows a renewal by the back office', async () => {
  // Months count from 0, so 4 is May. The year also serves as the proof's reference, so the second
  // record replaces the first proof instead of adding to it.
  const renewed = (year: number) => ({
    expiryDate: new Date(year, 4, 1),
    proof: [
      {
        fileName: `${year}.pdf`,
        fileSize: 9,
        mimeType: 'application/pdf',
        reference: `${year}`,
        uploadedDate: new Date(),
      },
    ],
  });
  const { rerender } = await render(form(renewed(2098)));
  await rerender(form(renewed(2099)));
  expect(screen.getByText('2099.pdf')).toBeTruthy();
  expect(screen.getByLabelText(/2099/)).toBeTruthy();
  // Date and proof are valid here, but they equal the record's own, so there is nothing to save.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
});
