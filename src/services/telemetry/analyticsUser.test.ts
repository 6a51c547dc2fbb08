import { analyticsContext } from './analyticsContext';
import { clearUserProperties, setUserProperties } from './analyticsUser';
import { sinks } from './sinks';

const { firebaseAnalytics, datadog, crashlytics } = jest.mocked(sinks);

it('names the member to every tool and forgets them at sign-out', () => {
  setUserProperties({ uid: 'abc', companies: [123] });
  expect(analyticsContext).toMatchObject({ signedInUserId: 'abc', companyId: 123 });
  expect(firebaseAnalytics.setUserId).toHaveBeenLastCalledWith('abc_123');
  expect(firebaseAnalytics.setUserProperty.mock.calls).toEqual([
    ['gcp_user_id', 'abc'],
    ['company_id', '123'],
  ]);
  expect(datadog.setUser).toHaveBeenLastCalledWith({ id: 'abc', companyId: 123 });
  expect(crashlytics.setAttributes).toHaveBeenLastCalledWith({ userId: 'abc', companyId: '123' });

  clearUserProperties();
  expect(analyticsContext).toMatchObject({ signedInUserId: null, companyId: null });
  expect(firebaseAnalytics.setUserId).toHaveBeenLastCalledWith(null);
  expect(firebaseAnalytics.setUserProperty.mock.calls.slice(2)).toEqual([
    ['gcp_user_id', null],
    ['company_id', null],
  ]);
  expect(datadog.setUser).toHaveBeenLastCalledWith({});
  expect(crashlytics.setAttributes).toHaveBeenLastCalledWith({ userId: '', companyId: '' });
});
