import { waitFor } from '@testing-library/react';
import { getAppointmentById, getAppoointmentsApi } from '@/server/appointments';
import { NotFoundError } from '@/server/failures';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const holder = { maritalStatus: 'M', occupation: 'business' };
const complaint = { chiefComplain: 'أرق', age: 31, dob: '1995-04-02' };

testRequests(service, {
  'a policy is linked with a version header of its own': [
    () => server.validateInsurance({ ...holder, systemType: 1 }),
    {
      method: 'POST',
      path: 'v2.0/api/insurance/waseel/cchi',
      headers: { 'api-version': 'v2', apiversion: 'v2' },
      body: { ...holder, systemType: 1 },
    },
  ],
  'services that suit a consultant': [
    () => server.getInsuranceSuitableService('c&1', false),
    {
      path: 'v2.0/api/insurance/medical-services/suitable-services',
      query: { consultantId: 'c&1', isAdult: 'false' },
      headers: { apiversion: 'v3' },
    },
  ],
  'a policy’s id stays one part of the path': [
    () => server.deleteInsuranceApi('../x'),
    { method: 'DELETE', path: 'v2.0/api/insurance/waseel/cchi/delete/..%2Fx' },
  ],
});

test('the policy of the patient, what it pays, and a new link after it was deleted', async () => {
  const { result } = renderAccessor(() => {
    const list = server.useInsuranceList();
    return { list, eligibility: server.useInsuranceEligibility(list.data?.[0]?._id) };
  });
  expect(result.current.eligibility.isLoading).toBe(false);
  await waitFor(() =>
    expect(result.current.eligibility.data).toEqual({ patientShare: 20, maxAmountPaidByPatient: 75 }),
  );

  const [policy] = result.current.list.data!;
  expect(new Date(policy!.expiryDate).getTime()).toBeGreaterThan(Date.now());
  expect(await server.updateInsurancePolicy(policy!._id, holder)).toEqual({ updated: true });
  await server.deleteInsuranceApi(policy!._id);
  await expect(server.deleteInsuranceApi(policy!._id)).rejects.toBeInstanceOf(NotFoundError);
  void result.current.list.onRefetch();
  await waitFor(() => expect(result.current.list.data).toEqual([]));
});

test('a list that only shows what is known sends nothing when it opens', async () => {
  const first = renderAccessor(() => server.useInsuranceList());
  await waitFor(() => expect(first.result.current.data).toHaveLength(1));
  const asked = async () => (await service.requests()).length;

  renderAccessor(() => server.useInsuranceList({ retryOnMount: false }));
  const idle = renderAccessor(() => server.useInsuranceList({ enabled: false }));
  expect(idle.result.current.isIdle).toBe(true);
  expect(await asked()).toBe(1);
  renderAccessor(() => server.useInsuranceList());
  await waitFor(async () => expect(await asked()).toBe(2));
});

test('page numbers that come as texts lead to the next page', async () => {
  const path = 'v2.0/api/insurance/waseel/pre-authorization-requests';
  await service.fail({ path, status: 200, body: { data: [{}], page: '2', pageCount: 5 }, times: 1 });
  const { result } = renderAccessor(server.useApprovalsList);
  await waitFor(() => expect(result.current.data).toHaveLength(1));
  void result.current.fetchNextPage();
  await waitFor(async () => expect((await service.requests()).at(-1)?.query).toEqual({ page: '3' }));
});

test('symptoms are found by name, each text in an entry of its own', async () => {
  const { result } = renderAccessor(() => [
    server.useSymptoms({ searchName: '' }),
    server.useSymptoms({ searchName: 'نوم' }),
  ]);
  await waitFor(() => expect(result.current[0]!.data).toHaveLength(10));
  await waitFor(() => expect(result.current[1]!.data).toMatchObject([{ code: 'G47.0' }]));
  expect(queryClient.getQueryData(server.symptomsKey('نوم'))).toBeDefined();
});

test('a pre-authorisation that was asked for is in the list of approvals', async () => {
  const [session] = (await getAppoointmentsApi(1, true)).data;
  const inputs = { appointmentId: session!._id, insuranceData: complaint };
  const { totalCount } = await server.getApprovalsList(1);
  await server.InsurancePreauthTriggerApi(inputs);
  const approvals = await server.getApprovalsList(1);
  expect(approvals.totalCount).toBe(totalCount! + 1);
  expect(approvals.data[0]).toMatchObject({ _id: expect.stringMatching(/./), status: 'queued' });
  const { insurancePreAuthRequestStatus } = await getAppointmentById(session!._id);
  expect(insurancePreAuthRequestStatus).toBe('pending');
});
