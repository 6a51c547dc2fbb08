/*
 * Takes a stack through three navigations to check that the last one reuses a screen instead of
 * adding another.
 */
import { CommonActions, StackRouter } from '@react-navigation/native';
import { withoutSecondCopies } from './withoutSecondCopies';

it('returns to an earlier screen, with the new parameters', () => {
  const options = { routeNames: ['Tabs', 'Job', 'Chat'], routeParamList: {}, routeGetIdList: {} };
  const router = StackRouter({});
  const { getStateForAction } = withoutSecondCopies(router);
  let state = router.getInitialState(options);
  for (const action of [
    CommonActions.navigate('Job', { id: '7' }),
    CommonActions.navigate('Chat'),
    CommonActions.navigate('Job', { id: '8' }),
  ]) {
    state = getStateForAction?.(state, action, options) as typeof state;
  }
  // Before the last step the stack is Tabs, Job 7, Chat; that step removes Chat and gives Job the
  // id 8. The arrays must match in length, so a leftover screen would fail.
  expect(state.routes).toMatchObject([{ name: 'Tabs' }, { name: 'Job', params: { id: '8' } }]);
});
