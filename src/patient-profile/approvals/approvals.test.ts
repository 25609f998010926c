import { store } from '@/foundation/store';
import { getFamilyMembers } from '@/server/family';
import { signedInService } from '@/server/testing';
import { agreeByBooking, sign, approvalRequest } from './record-approval';

const service = signedInService();
const GENERAL = 'v2.0/api/general-approval';
const contact = {
  emergencyRelativeName: 'سعاد',
  emergencyRelativeType: 'أختي',
  emergencyPhone: '0551234567',
};
const nothing = {
  responsibleName: '',
  responsibleRelation: '',
  realPatientName: '',
  emergencyRelativeName: '',
  emergencyRelativeType: '',
  emergencyPhone: '',
};
const declaration = approvalRequest('BENEFICIARY', { ...nothing, ...contact });

const declared = async () => (await service.requests(GENERAL)).map(({ body }) => body);
const patient = () => store.getState().auth.user!;

beforeEach(async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('minor') });
});

test('a declaration holds what was filled in, and an emergency contact only if the patient signs', () => {
  expect(declaration).toEqual({ responsibleType: 'BENEFICIARY', ...contact });
  expect(approvalRequest('GUARDIAN', { ...nothing, ...contact, responsibleName: 'نورة' })).toEqual({
    responsibleType: 'GUARDIAN',
    responsibleName: 'نورة',
    emergencyPhone: contact.emergencyPhone,
  });
});

test('a declaration that didn’t arrive is no consent, and one that did is not signed again', async () => {
  await service.fail({ path: GENERAL, status: 500, times: 1 });
  await expect(sign(declaration, '')).rejects.toThrow();
  expect(await service.requests('api/patients/:id')).toEqual([]);

  await service.fail({ path: 'api/patients/:id', status: 500, times: 1 });
  await expect(sign(declaration, '')).rejects.toThrow();
  expect(patient().hasGeneralApprovalAck).toBeFalsy();
  await sign(declaration, '');
  expect(patient().hasGeneralApprovalAck).toBe(true);
  expect(await declared()).toEqual([declaration, declaration]);
});

test('each booking declares for whom it is, and keeps the emergency contact on record', async () => {
  const [cousin] = await (async () => {
    store.dispatch({ type: 'auth-user', payload: await service.session('family') });
    return getFamilyMembers();
  })();
  const { _id: familyMember } = cousin!;
  await agreeByBooking(cousin!, familyMember);
  expect(await declared()).toEqual([{ responsibleType: 'BENEFICIARY', familyMember }]);

  await sign(declaration, familyMember);
  const [signed] = await getFamilyMembers();
  await agreeByBooking(signed!, familyMember);
  expect((await declared()).at(-1)).toEqual({ ...declaration, familyMember });
});
