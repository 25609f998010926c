import { act, renderHook, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type ScheduleSlot } from '@/foundation/schedule';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { type ConsultantProfileParams } from '../routes';
import {
  ConsultantProfileHOC,
  useConsultantProfileContext,
  type ConsultantProfileState,
} from './ConsultantProfileHOC';

const mockNavigate = jest.fn();
let mockParams: ConsultantProfileParams;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate, isFocused: () => true, addListener: () => () => {} }),
  useRoute: () => ({ params: mockParams }),
}));

const service = signedInService();
const consultant = { _id: 'c', nameV2: { ar: 'سارة', en: 'Sara' }, cost: 300, isHalvioPlus: true };
const member = { freeAppointmentsCount: 3, subscriptionId: { plan: { sessions: 4 } } };

beforeEach(async () => {
  strings.setLanguage('en');
  mockNavigate.mockClear();
  mockParams = { id: 'c' };
  await service.fail({ path: 'api/consultants', status: 200, body: [consultant] });
});
afterEach(() => void store.dispatch(setNoLoginUser(false)));

const duration = { _id: 'd', id: 'd', duration: 60 };
const sessions = (numberOfAppointments: number) => ({ id: 'p', numberOfAppointments, countLabel: '' });
const slot = { dateValue: '2025-01-05T00:00:00.000Z', fromValue: 600 } as ScheduleSlot;
const choose = (state: ConsultantProfileState) => {
  state.setDuration(duration);
  state.setSelectedPackage(sessions(1));
  state.setSlot(slot);
};

/** A profile on which the patient has chosen a session, and then whatever else is given. */
async function profile(change?: (state: ConsultantProfileState) => void) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ConsultantProfileHOC>{children}</ConsultantProfileHOC>
    </Provider>
  );
  const { result } = renderHook(useConsultantProfileContext, { wrapper });
  await waitFor(() => expect(result.current.consultant).toBeDefined());
  act(() => choose(result.current));
  act(() => change?.(result.current));
  return result;
}

const usual = {
  duration,
  consultant: { id: 'c', name: 'Sara', costValue: '300' },
  slot: { fromValue: 600, dateLabel: '05 Jan 2025' },
  transferredAppointment: '',
  insuranceData: {},
};
const free = { consultant: { costValue: 0 } };

test.each<[string, object, ((state: ConsultantProfileState) => void) | undefined, object]>([
  ['a session', {}, undefined, usual],
  ['a member’s free session', member, undefined, free],
  ['two sessions of a member', member, (state) => state.setSelectedPackage(sessions(2)), usual],
  ['a member without free sessions left', { ...member, freeAppointmentsCount: 4 }, undefined, usual],
  ['a patient whose membership has ended', { ...member, expired: true }, undefined, usual],
  [
    'an insured session',
    {},
    (state) => {
      state.setInsuranceCchi('policy');
      state.setInsuranceCost(40);
    },
    { insuranceData: { insuranceCost: 40, coveredByInsurance: true, cchi: 'policy', adult: true } },
  ],
])('checkout gets %s', async (_what, usage, change, purchase) => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: usage });
  const result = await profile(change);
  const isMember = 'subscriptionId' in usage && !('expired' in usage);
  await waitFor(() => expect(result.current.isHalvioPlusSubscribed).toBe(isMember));
  act(() => result.current.goToPaymentScreen('Psychological'));
  expect(mockNavigate.mock.calls).toEqual([
    ['payment-screen', expect.objectContaining({ slot: expect.anything() })],
  ]);
  expect(mockNavigate.mock.lastCall[1]).toMatchObject(purchase);
});

test.each([
  ['its opener knows', { duration: 30, familyMember: 'son' }],
  ['only the server knows', undefined],
])('an appointment that moves keeps its length and its person, whom %s', async (_who, appointmentData) => {
  const moved = { _id: 'moved', duration: 30, familyMember: 'son' };
  await service.fail({ path: 'api/appointments/:id', status: 200, body: moved });
  mockParams = { id: 'c', isTransferred: true, appointmentId: 'moved', appointmentData };
  const result = await profile((state) => state.setSelectedPackage(undefined));
  await waitFor(() => expect(result.current.duration).toBeDefined());
  act(() => result.current.goToPaymentScreen());
  expect(mockNavigate.mock.lastCall[1]).toMatchObject({
    transferredAppointment: 'moved',
    familyMember: 'son',
    duration: { duration: 30 },
    selectedPackage: { numberOfAppointments: 1 },
  });
});

test.each<[string, (state: ConsultantProfileState) => void]>([
  ['length', (state) => state.setDuration(undefined)],
  ['package', (state) => state.setSelectedPackage(undefined)],
  ['time', (state) => state.setSlot(undefined)],
])('checkout doesn’t open without a %s', async (_what, clear) => {
  const result = await profile(clear);
  act(() => result.current.goToPaymentScreen());
  expect(mockNavigate).not.toHaveBeenCalled();
});

test.each<[string, object, number, ConsultantProfileParams?]>([
  ['goes on to checkout', {}, 1],
  ['stays with the free session that a member has', member, 0],
  ['stays where the employer pays', {}, 0, { id: 'c', companyId: 'company' }],
])('a guest signs in and %s', async (_what, usage, handedOver, params = mockParams) => {
  mockParams = params;
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: usage });
  const session = await service.session();
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  const result = await profile();
  act(() => result.current.goToPaymentScreen());
  expect(mockNavigate).not.toHaveBeenCalled();

  const { noUserLoginModalOpenCallBack: goOn } = store.getState().utils;
  await act(async () => {
    store.dispatch({ type: 'auth-user', payload: session });
    goOn?.();
    store.dispatch(setNoLoginUser(false));
  });
  await waitFor(() => expect(result.current.isHalvioPlusSubscribed).toBe(usage === member));
  // Long enough for a hand-over that mustn't come.
  if (!handedOver) await act(() => new Promise((resolve) => void setTimeout(resolve, 500)));
  await waitFor(() => expect(mockNavigate).toHaveBeenCalledTimes(handedOver));
});
