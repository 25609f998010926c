import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { strings } from '@/foundation/strings';
import { ConflictError, errorText, NotDoneError } from '@/server/failures';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const v3 = { apiversion: 'v3' };

const speak = (language: 'ar' | 'en') => {
  strings.setLanguage(language);
  store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
};
afterEach(() => speak('ar'));

const keys = () =>
  queryClient
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey);

const firstOf = async (status: string) => (await server.appointmentsApi(status, 1)).data[0]!;

testRequests(service, {
  'appointments of one status': [
    () => server.appointmentsApi('on-going', 1),
    { path: 'api/appointments', query: { status: 'on-going', limit: '1' }, headers: v3 },
  ],
  'a page of what is over': [
    () => server.getAppoointmentsApi(2),
    { path: 'api/appointments', query: { status: 'closed', page: '2', limit: '10' }, headers: v3 },
  ],
  'an id from a link stays one part of the path': [
    () => server.getAppointmentById('../patients?x=1'),
    { path: 'api/appointments/..%2Fpatients%3Fx%3D1', headers: { apiversion: 'v2' } },
  ],
  'sessions with one consultant': [
    () => server.getMyAppointmentsCount('p', 'c'),
    { path: 'api/patients/p/appointments-count', query: { consultant: 'c' } },
  ],
  'a suggested plan': [
    () => server.getSuggestedTreatmentPlan('t&x'),
    { path: 'v2.0/api/consultant-treatment-plans/last-suggested', query: { treatmentPlanId: 't&x' } },
  ],
  'a promo code': [
    () => server.validatePromoCodeApi({ promoCode: '50% & more' }),
    { path: 'api/promocode/validate', query: { promocode: '50% & more' } },
  ],
  'another way to hold a session': [
    () => server.updateAcceptedMethod({ appointmentId: 'a', messageId: 'm', acceptedMethod: 'CHAT' }),
    {
      method: 'PATCH',
      path: 'api/appointments/a/accepted-methods',
      body: { messageId: 'm', acceptedMethod: 'CHAT' },
    },
  ],
});

test('an appointment always has its consultant in the same form, and fields that the server leaves out stay out', () => {
  const read = server.readAppointment({
    id: 'a',
    coveredByInsurance: 'true',
    startSlot: '0',
    consultant: { id: 'c', name: 'نورة', typeId: 't', typeIdName: 'طبيبة' },
    more: 1,
  });
  expect(read).toMatchObject({
    _id: 'a',
    coveredByInsurance: true,
    startSlot: 0,
    consultant: { _id: 'c', nameV2: { en: 'نورة' }, typeId: { _id: 't', name: { ar: 'طبيبة' } } },
    acceptedMethods: [],
    more: 1,
  });
  // The insurer's approval is needed only if this is false, so a missing field must stay missing.
  expect(read).not.toHaveProperty('isInsuranceFollowUp');
  expect(server.readAppointment(read)).toEqual(read);
  expect(server.readAppointment({ _id: 'a', consultant: null }).consultant).toBeNull();
  expect(server.readAppointment({ _id: 'a', isPackage: null }).isPackage).toBeUndefined();
});

test.each([1715000000000, '1715000000000', '2024-05-06T12:53:20.000Z'])(
  'the end of a session is a moment, also when it comes as %j',
  (moment) => {
    const read = server.readAppointment({ _id: 'a', completed_at: moment, end_time: moment });
    expect(read).toMatchObject({ completed_at: 1715000000000, end_time: 1715000000000 });
  },
);

test('open and closed appointments are two lists, each read page by page', async () => {
  const { result } = renderAccessor(() => ({
    coming: server.useMyAppointments({ open: true }),
    over: server.useMyAppointments({ open: false }),
    waiting: server.useMyAppointments({ open: false, enabled: false }),
  }));
  await waitFor(() => expect(result.current.over.data).toHaveLength(10));
  await waitFor(() => expect(result.current.coming.data?.[0]).toMatchObject({ status: 'on-going' }));
  await act(() => result.current.over.fetchNextPage());
  await waitFor(() => expect(result.current.over.data).toHaveLength(result.current.over.totalCount!));
  expect(result.current.over.hasNextPage).toBe(false);
  expect(result.current.over.data!.map(({ status }) => status)).not.toContain('pending');
  expect(keys()).toEqual([['upcoming-appointments'], ['closed-appointments']]);
  expect((await service.requests('api/appointments')).at(-1)).toMatchObject({
    query: { status: 'closed', page: '2', limit: '10' },
    headers: v3,
  });
});

test('an appointment is worded in the language of the moment', async () => {
  const { _id: appointmentId } = await firstOf('on-going');
  const { result } = renderAccessor(() => server.useAppointment(appointmentId));
  expect(result.current.isLoading).toBe(true);
  await waitFor(() => expect(result.current.data?.statusLabel).toBe(strings.AppointmentOngoing));
  const inArabic = result.current.data!.statusLabel;
  act(() => speak('en'));
  await waitFor(() => expect(result.current.data?.statusLabel).toBe(strings.AppointmentOngoing));
  expect(result.current.data!.statusLabel).not.toBe(inArabic);
  expect(result.current.data!.durationLabel).toMatch(/^60 /);

  expect(renderAccessor(() => server.useAppointment()).result.current).toEqual({
    data: undefined,
    isLoading: false,
  });
});

test('sessions are counted with one consultant, or in all', async () => {
  const { consultant } = await firstOf('on-going');
  const count = async (consultantId?: string) => {
    const { result } = renderAccessor(() => server.useMyAppointmentsCount(consultantId));
    await waitFor(() => expect(result.current.data).toBeDefined());
    return result.current.data!;
  };
  const withOne = await count(consultant!._id);
  expect(withOne).toBeGreaterThan(1);
  expect(await count()).toBeGreaterThan(withOne);
  const asked = await service.requests('api/patients/:id/appointments-count');
  expect(asked.map(({ query }) => query)).toEqual([{ consultant: consultant!._id }, {}]);
});

test('what others can change is asked at every opening, and not again when it fails', async () => {
  const path = 'api/events/:id/link';
  await service.fail({ path, status: 200, body: { link: 'https://example.com/room' }, times: 2 });
  await service.fail({ path, status: 500 });
  for (const _opening of [1, 2]) {
    const { result, unmount } = renderAccessor(() => server.useMyEventLink('e'));
    await waitFor(() => expect(result.current.data).toEqual({ link: 'https://example.com/room' }));
    unmount();
    await waitFor(() => expect(keys()).toEqual([]));
  }
  const { result } = renderAccessor(() => server.useMyEventLink('e'));
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect(await service.requests(path)).toHaveLength(3);
});

test('the questions around a booking', async () => {
  const { consultant } = await firstOf('completed');
  const patientId = store.getState().auth.user!.user.id;
  const { result } = renderAccessor(() => ({
    next: server.useLatestPendingAppointment(true),
    reasons: server.useCancelReasons(),
    former: server.useCheckHaveOldAppointment({ patientId, consultantId: consultant!._id, enabled: true }),
    offer: server.useInstantOffer(),
    off: server.useInstantOffer(false),
    nobody: server.useFindAppointmentById({}),
  }));
  await waitFor(() => expect(result.current.former.data).toEqual({ hasOldAppointments: true }));
  await waitFor(() => expect(result.current.offer.data).toEqual({ isEligible: true }));
  await waitFor(() => expect(result.current.next.data?.result).toMatchObject({ status: 'pending' }));
  await waitFor(() => expect(result.current.reasons.data?.[0]).toMatchObject({ refundPercent: 100 }));
  expect([result.current.off.isIdle, result.current.nobody.isIdle]).toEqual([true, true]);
});

test('a chosen method shows in the appointment', async () => {
  const { _id: id } = await firstOf('pending');
  const { result } = renderAccessor(() => server.useSelectAccepetedMethod(id));
  act(() => result.current.mutate({ id, acceptedMethod: 'AUDIO' }));
  await waitFor(() => expect(result.current).toMatchObject({ isSuccess: true, data: undefined }));
  expect((await server.getAppointmentById(id)).acceptedMethods).toEqual(['AUDIO']);
});

test('a refused consultant is paid back once, even when the reply gets lost', async () => {
  const { _id: appointmentId } = await firstOf('pending');
  const path = 'api/appointment/transferAppointment';
  const { result } = renderAccessor(server.useRejectTransferredConsultant);
  const reject = async () => {
    act(() => result.current.reset());
    act(() => result.current.mutate({ appointmentId, refund: true }));
    await waitFor(() => expect(result.current.status).toMatch(/error|success/));
    return result.current.error;
  };

  await service.fail({ path, status: 0, times: 1 });
  expect(await reject()).toBeInstanceOf(NotDoneError);
  expect(await service.requests(path)).toHaveLength(1);

  expect(await reject()).toBeNull();
  expect((await server.getAppointmentById(appointmentId)).status).toBe('cancelled');
  const again = await reject();
  expect(again).toBeInstanceOf(ConflictError);
  expect(errorText(again)).toBe('أعدنا مبلغ هذه الجلسة من قبل');
});

test('an opened appointment brings its prescription', async () => {
  server.providePrescriptions();
  const { data } = await server.getAppoointmentsApi(1);
  const prescribed = data.find(({ medicinePrescription }) => medicinePrescription)!;
  await store.dispatch(setCurrentAppointment(prescribed));
  expect(store.getState().currentAppointment.appointment!.prescription).toMatchObject({
    isLoading: false,
    data: { _id: prescribed.medicinePrescription, hasDispensingOrderRequest: false },
  });
  expect(await server.getAppointmentPrescription((await firstOf('pending'))._id)).toBeNull();
});
