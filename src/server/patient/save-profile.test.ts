import { store } from '@/foundation/store';
import { addFamilyMember, getFamilyMemberProfile } from '@/server/family';
import { signedInService } from '@/server/testing';
import { getPatientProfile, getPatintProfileData, saveProfile } from '.';

const service = signedInService();
const PROFILE = 'v2.0/api/patient/patientProfile';
const mother = { relation: 'm', age: '61', martialStatus: 'widower', relationStatus: 'close' };

test('answers stored by another questionnaire or device stay, for the patient and for each member', async () => {
  const { _id: memberId } = await addFamilyMember({
    name: 'لمى',
    age: '12',
    gender: 'FEMALE',
    customRelation: '-',
  });
  await saveProfile({ answers: { familyMember: [{ id: 'new', ...mother, relation: { _id: 'm' } }] } });
  await saveProfile({ answers: { sleep: 'often', oldDiagnosis: null } });
  await saveProfile({ memberId, answers: (stored) => ({ isWork: String('sleep' in stored) }) });

  const { data: own } = await getPatintProfileData();
  expect(own).toMatchObject({ sleep: 'often', gender: 'female', familyMember: [mother], oldDiagnosis: null });
  const { patientProfile: theirs } = await getFamilyMemberProfile(memberId);
  expect(theirs).toMatchObject({ isWork: 'false' });
  expect(theirs).not.toHaveProperty('gender');
});

test('nothing is saved over a profile that can’t be read, or for somebody who signs in meanwhile', async () => {
  await service.fail({ method: 'GET', path: PROFILE, status: 500, times: 1 });
  await expect(saveProfile({ answers: { isWork: 'false' } })).rejects.toThrow('500');
  const late = saveProfile({ answers: { isWork: 'false' } });
  store.dispatch({ type: 'auth-user', payload: await service.session('member') });
  await expect(late).rejects.toThrow();
  expect((await service.requests(PROFILE)).filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('the questions open by themselves once, for a patient who has answered none', async () => {
  const navigate = jest.fn<boolean | void, [string]>();
  await getPatientProfile(navigate);
  expect(navigate).not.toHaveBeenCalled();
  expect(store.getState().patientProfile.yearOfBirth).toBe(1994);

  store.dispatch({ type: 'auth-user', payload: await service.session('fresh') });
  navigate.mockReturnValueOnce(false);
  for (let opening = 0; opening < 3; opening += 1) await getPatientProfile(navigate);
  expect(navigate).toHaveBeenCalledTimes(2);
});
