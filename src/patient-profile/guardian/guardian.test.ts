import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { getFamilyMembers, useAdultCheck, useGetFamilyMemberById } from '@/server/family';
import { renderAccessor, signedInService } from '@/server/testing';
import { saveGuardian, checkMobile } from './save-guardian';

const service = signedInService();

test.each([
  ['0551234567', '966', '551234567', true],
  ['551234567', '966', '551234567', true],
  ['5512345678', '966', '5512345678', false],
  ['451234567', '966', '451234567', false],
  ['05512345', '966', '05512345', false],
  ['', '966', '', false],
  ['0123', '971', '0123', true],
])('%s with the code %s', (entered, callingCode, mobile, isPossible) => {
  const checked = checkMobile(entered, callingCode);
  expect({ ...checked, error: !checked.error }).toEqual({ mobile, error: isPossible });
});

const guardian = { name: 'سعاد', customRelation: null, guardianMobile: '551234567', countryCode: '966' };

test.each(['minor', 'family'] as const)(
  'the guardian of the %s is known right after saving, however slow the next reply is',
  async (who) => {
    store.dispatch({ type: 'auth-user', payload: await service.session(who) });
    const memberId = who === 'family' ? (await getFamilyMembers())[0]!._id : '';
    const { result } = renderAccessor(() => {
      const patient = useAdultCheck({});
      const member = useGetFamilyMemberById(memberId);
      return memberId ? member.data : patient.data;
    });
    await waitFor(() => expect(result.current).toMatchObject({ guardian: null }));
    await service.fail({ method: 'GET', path: '', delayMs: 3000 });
    await saveGuardian(guardian, memberId);
    await waitFor(() => expect(result.current?.guardian).toBeTruthy());
  },
);
