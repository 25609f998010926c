import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { errorText } from '@/server/failures';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
afterEach(() => strings.setLanguage('ar'));

const cousin = { name: 'لمى', age: '12', gender: 'FEMALE', customRelation: 'ابنة عمي' } as const;
const inStore = () => store.getState().myFamilyMembers.data.map(({ name }) => name);

testRequests(service, {
  'a member whose relation the patient has worded': [
    () => server.updateFamilyMember('../x', cousin),
    { method: 'PATCH', path: 'v2.0/api/family-members/..%2Fx', body: cousin },
  ],
  'a member’s answers': [
    () => server.getFamilyMemberProfile('m'),
    { path: 'v2.0/api/family-members/m/patientProfile' },
  ],
});

test('the family is in the list and in the store, and an empty list removes no names', async () => {
  const { result } = renderAccessor(server.useGetFamilyMembers);
  await waitFor(() => expect(result.current.data).toHaveLength(3));
  expect(inStore()).toEqual(result.current.data!.map(({ name }) => name));

  const { _id } = await server.addFamilyMember(cousin);
  await server.updateFamilyMember(_id, { hasRightsApprovalAck: true });
  void result.current.refetch();
  const added = { name: 'لمى', relation: null, customRelation: 'ابنة عمي', hasRightsApprovalAck: true };
  await waitFor(() => expect(result.current.data!.at(-1)).toMatchObject(added));

  await service.fail({ path: 'v2.0/api/family-members', status: 200, body: [] });
  void result.current.refetch();
  await waitFor(() => expect(result.current.data).toEqual([]));
  expect(inStore()).toContain('لمى');
});

test('a member with a coming session can’t be removed, and the server says why', async () => {
  const [son, , other] = await server.getFamilyMembers();
  const refusal: unknown = await server.deleteFamilyMember(son!._id).catch((failure: unknown) => failure);
  expect(errorText(refusal)).toBe('لهذا الفرد جلسة قادمة. ألغِها أولًا.');
  await server.deleteFamilyMember(other!._id);
  expect(await server.getFamilyMembers()).toHaveLength(2);
});

test('without a member nothing is asked', async () => {
  const { result } = renderAccessor(() => server.useGetFamilyMemberById(undefined));
  expect(result.current).toMatchObject({ isIdle: true, isLoading: false, data: undefined });
  expect(await server.getFamilyMemberById('')).toBeNull();
  expect(await service.requests()).toEqual([]);
});

test('the server says who is a minor, for the patient and for each member', async () => {
  const [son] = await server.getFamilyMembers();
  const { result } = renderAccessor(() => [
    server.useAdultCheck({}),
    server.useAdultCheck({ familyMemberId: son!._id }),
  ]);
  await waitFor(() =>
    expect(result.current.map(({ data }) => data)).toMatchObject([
      { isLessThan18: false, guardian: null },
      { isLessThan18: true, guardian: expect.anything() },
    ]),
  );
  const keys = queryClient.getQueryCache().getAll();
  expect(keys.map(({ queryKey }) => queryKey)).toEqual([
    server.adultCheckKey(),
    server.adultCheckKey(son!._id),
  ]);
});

test('a member who has come of age no longer needs a guardian', async () => {
  const [son] = await server.getFamilyMembers();
  const { result } = renderAccessor(() => ({
    check: server.useAdultCheck({ familyMemberId: son!._id }),
    update: server.useUpdateFamilyMember(),
  }));
  await waitFor(() => expect(result.current.check.data?.isLessThan18).toBe(true));
  act(() => result.current.update.mutate({ memberId: son!._id, body: { ...cousin, age: '18' } }));
  await waitFor(() => expect(result.current.check.data?.isLessThan18).toBe(false));
});

test('a change shows in the list, even if the list can’t be read again', async () => {
  const { result } = renderAccessor(() => ({
    list: server.useGetFamilyMembers(),
    add: server.useAddFamilyMember(),
    remove: server.useDeleteFamilyMember(),
  }));
  const names = () => result.current.list.data?.map(({ name }) => name);
  await waitFor(() => expect(names()).toHaveLength(3));
  const [, mother] = result.current.list.data!;
  await service.fail({ method: 'GET', path: 'v2.0/api/family-members', status: 400 });
  act(() => result.current.add.mutate(cousin));
  await waitFor(() => expect(names()).toContain('لمى'));
  act(() => result.current.remove.mutate(mother!._id));
  await waitFor(() => expect(names()).not.toContain(mother!.name));
});

test('relationships get their words when they are read', async () => {
  const { result, unmount } = renderAccessor(server.useRelations);
  await waitFor(() => expect(result.current.data?.[1]?.name).toBe('الابن'));
  unmount();
  strings.setLanguage('en');
  expect(renderAccessor(server.useRelations).result.current.data![1]!.name).toBe('Son');
  expect(await service.requests()).toHaveLength(1);
});
