/*
 * Runs the main list's hook without its screen, and checks which ways of opening the list keep
 * therapists and doctors apart. Each case then switches to doctors and expects the list not to sit
 * idle.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { useMainList } from './ConsultantsV2HOC';

signedInService();

/**
 * Stands in for a focused screen: useFocusEffect asks isFocused, and calls the function that
 * addListener returns when it cleans up.
 */
const navigation = { isFocused: () => true, addListener: () => () => {} } as never;

/**
 * The cases share one store, so a filter left applied there would turn a split list into a joined
 * one. The returned result is live, so read its current value again after each act.
 */
function openList(opened: OpenedList) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    </Provider>
  );
  return renderHook(() => useMainList(opened), { wrapper }).result;
}

test.each([
  [{}, true],
  [{ isEmployee: true }, true],
  [{ isOffer50Discount: true }, false],
  [{ selfDevelopment: true }, false],
  [{ isCompanyConsultants: true }, false],
  [{ companyId: 'company' }, false],
  [{ hideTabs: true }, false],
])('a list opened with %j offers therapists and doctors apart: %s', (params, isSplit) => {
  // In the joined cases the kind asked for stays '' even after the switch to doctors, and the list
  // must still load.
  const list = openList(params);
  expect(list.current.choices.hideHint).toBe(!isSplit);
  // No choice leaves the patient with a list that never loads.
  act(() => list.current.choices.setType('doctors'));
  expect(list.current.list.isIdle).toBe(false);
});
