/*
 * Checks the medical calls and hooks against a test service that a patient is signed in to and
 * that notes the requests it gets. A table first pins the address, query, headers and body of
 * single calls; the tests after it follow whole paths, such as an order that is placed and then
 * read back from its prescription. Hooks are run through `renderAccessor`, and what they load
 * lands in the shared `queryClient`, where some tests look it up. `service.requests()` is used as
 * much to prove that nothing was sent as to count what was.
 */
import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const pharmacy = { omsname: 'durezar' };
/**
 * The keys of all entries that the shared cache holds at this moment, so a test can see which
 * queries its hooks have made.
 */
const keys = () =>
  queryClient
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey);

// Each entry pairs a call with the request that it must cause. Numbers are expected as text, since
// they travel in the address. The odd values show the encoding: a bare `&` in `a&b` would begin a
// new parameter, and the slash in `../x` would lead to another path, so it has to arrive as
// `..%2Fx`.
testRequests(service, {
  'prescriptions speak an older version': [
    () => server.GetPrescriptionsAPI(),
    {
      path: 'v2.0/api/prescription/patientMedicinePrescription',
      query: { page: '1', limit: '10' },
      headers: { appversion: 'v2' },
    },
  ],
  'pharmacies near a place': [
    () => server.getMedicationBranches(2, 24.7, 46.6, 'العليا & ما حولها'),
    {
      path: 'v2.0/api/medication-dispensing/branches',
      query: { searchQuery: 'العليا & ما حولها', page: '2', limit: '10', lat: '24.7', long: '46.6' },
      headers: pharmacy,
    },
  ],
  'a refill is asked for in the address': [
    () => server.requestReFillPRescriptionAPI('a&b'),
    {
      method: 'PUT',
      path: 'api/medicine-prescriptions/refill',
      query: { medicinePrescriptionId: 'a&b' },
      body: {},
    },
  ],
  'the files of a second page': [
    () => server.getAppointmentFilesAPI(2),
    { path: 'api/appointment-files', query: { page: '2', limit: '10' } },
  ],
  'a laboratory order is cancelled with the reason': [
    () => server.deleteZiriduApi({ id: '../x', body: { reason: 'تأخرت' } }),
    { method: 'DELETE', path: 'v2.0/api/ziridu/orders/..%2Fx', body: { reason: 'تأخرت' } },
  ],
});

test('a prescription is sent to a pharmacy once; a second try fails with the pharmacy’s reply', async () => {
  const { data } = await server.GetPrescriptionsAPI();
  // It has to be one that no pharmacy has yet, or the first order below would already be a second
  // one.
  const { _id: prescriptionId } = data.find(({ hasDispensingOrderRequest }) => !hasDispensingOrderRequest)!;
  const [branch] = (await server.getMedicationBranches(1, 21.5, 39.2)).data;
  expect(branch).toMatchObject({ city: 'جدة', address: { en: expect.stringMatching(/Building/) } });
  const orderData = {
    branchId: branch!._id,
    prescriptionId,
    deliveryType: 'P',
    customerName: 'نورة القحطاني',
    customerPhone: '0512345678',
    storeCode: branch!.storeCode,
    shippingAddress: { cityName: branch!.city, gpsLat: branch!.latitude, gpsLon: branch!.longitude },
  } as const;
  // Calls the request itself and not `usePlaceMedicationOrder`, which reads the prescription first
  // and would send nothing the second time.
  const { orderNo } = (await server.placeMedicationOrderApi({ orderData })).data;
  expect(await server.getPrescriptionById(prescriptionId)).toMatchObject({
    hasDispensingOrderRequest: true,
    dispensingOrder: { status: 'CREATED', orderDetails: { orderNo }, branch: { _id: branch!._id } },
  });
  // `placeMedicationOrderApi` throws a reply without `success: true` as it came, so the rejection
  // is compared with the fields of a reply, not with an error's message.
  await expect(server.placeMedicationOrderApi({ orderData })).rejects.toMatchObject({ success: false });
});

test('the branches end with their last page, and wait until the patient’s place is known', async () => {
  // The last argument turns the query off. `isLoading` must be false then, or a screen that waits
  // for the place would look as if it were loading.
  const idle = renderAccessor(() => server.useMedicationBranches('', null, null, false)).result;
  expect(idle.current).toMatchObject({ isIdle: true, isLoading: false });
  // This has to be checked before the next hook is rendered, because that one does send requests.
  expect(await service.requests()).toEqual([]);

  const { result } = renderAccessor(() => server.useMedicationBranches('', null, null));
  await waitFor(() => expect(result.current.data).toHaveLength(10));
  // The length is noted before the next page is asked for, and the loop goes on only when the list
  // has grown. Without that wait `hasNextPage` would never get a chance to change, and the loop
  // would not end.
  while (result.current.hasNextPage) {
    const before = result.current.data!.length;
    void result.current.fetchNextPage();
    await waitFor(() => expect(result.current.data!.length).toBeGreaterThan(before));
  }
  expect(result.current.data).toHaveLength(result.current.totalCount!);
  // One request for every ten branches begun: 23 branches would take 3. One more would mean that a
  // page was asked for after the last, or that a page was loaded twice.
  expect(await service.requests()).toHaveLength(Math.ceil(result.current.totalCount! / 10));
});

test('counts are numbers, and a stored response has no token', async () => {
  const { result } = renderAccessor(() => ({
    prescriptions: server.useMedicalPrescriptionsCount(true),
    tests: server.useMedicalTestCount(true),
    elsewhere: server.useMedicalTestCount(false),
  }));
  await waitFor(() => expect(result.current.tests.data).toBe(1));
  await waitFor(() => expect(result.current.prescriptions.data).toBe(2));
  // The entry is the bare number, because `countPrescriptions` unpacks the reply inside the query
  // function. A whole axios response would bring the request's configuration and headers into the
  // cache.
  expect(queryClient.getQueryData(['prescriptionsCount'])).toBe(2);
});

test('the laboratory: packages, branches, and an order that is cancelled', async () => {
  // The two orders feed the hooks below: the first gives the package and is cancelled at the end,
  // the second gives the appointment.
  const [waiting, done] = (await server.GetMedicalTestsApi()).data;
  expect(waiting).toMatchObject({ status: 'pending', isPaid: true, package: { turnaroundTime: 2 } });
  expect(done).toMatchObject({ package: null, tests: [{ pdfUrl: expect.stringMatching(/pdf$/) }, {}] });

  const { result } = renderAccessor(() => ({
    packages: server.useZiriduMedicalTestPackage(),
    details: server.useZiriduMedicalTestPackageDetails({ packageId: waiting!.package!._id }),
    cities: server.useZiriduCities(),
    branches: server.useZiriduBranchesByCityName({ cityName: 'جدة' }),
    ofSession: server.useAppointmentMedicalTest({ appointmentId: done!.appointments[0]! }),
    nowhere: server.useZiriduBranchesByCityName({}),
  }));
  // Without a city `nowhere` stays idle and never has data, so waiting for it too would run into
  // the timeout.
  const { nowhere: _nowhere, ...read } = result.current;
  // `read` only lends its names here. The values are taken from `result.current` each time, since
  // a new render replaces that object and the one taken apart above stays as it was.
  await waitFor(() =>
    expect(Object.keys(read).every((name) => result.current[name as keyof typeof read].data)).toBe(true),
  );
  // Taken apart again after the wait, for the same reason.
  const { packages, details, cities, branches, ofSession, nowhere } = result.current;
  expect(packages).toMatchObject({ hasNextPage: true, totalCount: 12 });
  expect(details.data!.tests[0]!.description.ar).toBeTruthy();
  expect(cities.data!.map(({ name }) => name)).toContain('جدة');
  expect(branches.data).toHaveLength(3);
  expect(ofSession.data!.map(({ _id }) => _id)).toEqual([done!._id]);
  expect(nowhere.isIdle).toBe(true);

  // The pending order is the one that counts, so cancelling it brings the count down to 0.
  await server.deleteZiriduApi({ id: waiting!._id, body: { reason: 'تأخرت' } });
  expect(await server.GetMedicalTestsCount()).toBe(0);
});

test('a report is asked for once, and stands in the list', async () => {
  const { result } = renderAccessor(server.useMedicalReports);
  await waitFor(() => expect(result.current.data).toHaveLength(3));
  // Checked while the list is the only hook rendered, so its entry must be the only one.
  expect(keys()).toEqual([['MedicalReports']]);
  expect(result.current.data![1]).toMatchObject({
    status: 'accepted',
    response: expect.stringMatching(/./),
    appointment: { type: 'scheduled', consultant: { nameV2: { en: expect.stringMatching(/^Dr/) } } },
  });

  const [entry] = (await server.getAppointmentFilesAPI(1)).data;
  const request = renderAccessor(() => server.useMedicalReportRequest({ appointmentId: entry!._id })).result;
  // The same request is made twice for one appointment: the first is accepted, the second refused.
  // The reset clears the outcome of the round before, so the status that is awaited belongs to
  // this press.
  for (const outcome of ['success', 'error']) {
    act(() => request.current.reset());
    act(() => request.current.mutate());
    await waitFor(() => expect(request.current.status).toBe(outcome));
  }
  // Both presses reached the server, so the second failure is its answer and not a check made on
  // the device.
  expect(await service.requests('v2.0/api/appointments/:id/medical-records-requests')).toHaveLength(2);
  // The list is loaded again by hand. It grows from 3 to 4 and not to 5, as the refused request
  // adds nothing.
  void result.current.onRefetch();
  await waitFor(() => expect(result.current.data).toHaveLength(4));
});

test('a document’s address has the identity only if the server can’t read it itself', async () => {
  const [{ _id: id }] = (await server.GetPrescriptionsAPI()).data as [server.MedicinePrescriptionRecord];
  // A function, so that both downloads have the same arguments and differ only in the `encrypted`
  // flag, which is read from the signed-in patient at each call.
  const download = () => server.DownloadPrescriptionPdfAPI(id, '14/03/1994', 'نورة & سعد', '1');
  const { data } = await download();
  expect(new TextDecoder().decode(data)).toMatch(/^%PDF/);
  store.dispatch({ type: 'update-user-info', payload: { encrypted: true } });
  await download();
  // The order matters: the first request was made before the flag was set and has an empty query,
  // the second has all three values.
  const asked = await service.requests('v2.0/api/report/medicine-prescription-report/:id');
  expect(asked.map(({ query }) => query)).toEqual([
    {},
    { date_of_birth: '14/03/1994', fullName: 'نورة & سعد', nationalId: '1' },
  ]);
});

test('without a patient no prescription is asked for', async () => {
  // The patient's id is part of the address, so `getPrescriptionById` throws before it sends
  // anything.
  store.dispatch({ type: 'auth-reset' });
  await expect(server.getPrescriptionById('id')).rejects.toThrow(new Error(''));
  expect(await service.requests()).toEqual([]);
});
