/*
 * Checks that the menu answers Android's back key by choosing `Dismiss`.
 */
import { render } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { UploadMenu, UploadMenuOption } from './UploadMenu';

test("Android's back key dismisses it", async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const onSelectOption = jest.fn();
  await render(<UploadMenu presented onSelectOption={onSelectOption} />);
  // Calls the latest registered handler directly; `true` tells React Native that the press is used
  // up.
  expect(listen.mock.lastCall![1]()).toBe(true);
  expect(onSelectOption).toHaveBeenCalledWith(UploadMenuOption.Dismiss);
});
