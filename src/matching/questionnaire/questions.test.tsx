/*
 * Walks through both questionnaires as a user would, by tapping words on real screens against a
 * local service. The first test covers corrected answers and a second visit, the next a failed
 * load, the last the clinic's own questions. Results are read where each flow leaves them: the
 * store for the general questions, the guide's route parameters for the clinic's. Each step waits
 * for its words to appear, so the order of taps follows the order of pages.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setMainClinic } from '@/foundation/store/slices/current-clinic';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';
import { idOf } from '@local-service/records';

const service = signedInService();

// By their words: roles take long to find among so many choices.
const tap = async (words: string) => fireEvent.click(await screen.findByText(words));
const goBack = () => fireEvent.click(screen.getByLabelText('Back'));
const isAt = (place: string) => screen.findByText(`Question ${place}`);
/**
 * Waits until the guide is the front screen before reading its parameters, since the change of
 * screen isn't immediate.
 */
const guide = async () => {
  await waitFor(() => expect(inFront()?.name).toBe('consultant-guide'));
  return inFront()!.params;
};

test('answers that no longer fit the others don’t narrow the search, and the next visit starts from the beginning', async () => {
  await openScreen('help-filtration');
  await tap('Marriage and family');
  await tap('Next');
  await tap('Separation and divorce');
  goBack();
  // The second tap takes the first topic out again. 'Separation and divorce' was chosen under it
  // and is still in the store, so only the clean-up at the end can remove it.
  await tap('Marriage and family');
  await tap('Anxiety, mood and mind');
  await tap('Next');
  await tap('Grief and loss');
  await tap('Next');

  // An answer that is corrected at once turns one page, not two.
  await tap('Doctor');
  await tap('Therapist');
  await isAt('4 of 8');
  await tap('A woman');
  await isAt('5 of 8');
  goBack();
  goBack();
  await tap('Doctor');
  // Preferring a doctor drops the gender question, so the total falls from eight to seven and page
  // four is now the language. The answer 'A woman' stays stored until the end.
  await isAt('4 of 7');
  // Skips questions 4, 5 and 6. The seventh is the last, where the button reads 'See who fits'
  // instead.
  for (let question = 4; question < 7; question += 1) await tap('Skip');
  await tap('See who fits');
  await guide();
  expect(store.getState().filtrationQuestions).toMatchObject({
    subProblems: [{ id: idOf('sub-category', 'Grief and loss') }],
    favoriteConsultant: [{ title: 'Doctor' }],
    consultantGender: [],
  });

  // The store still holds the doctor from the last visit. A total of eight shows that this answer
  // is gone, as it would otherwise be seven.
  act(() => navigationRef.navigate('help-filtration'));
  await isAt('1 of 8');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
});

test('a question whose choices can’t be read is asked again, or skipped', async () => {
  // Only the first read fails, so 'Try again' gets the real list.
  await service.fail({ path: 'v2.0/api/main-categories', status: 400, times: 1 });
  await openScreen('help-filtration');
  await tap('Try again');
  await screen.findByText('Marriage and family');
});

test('a clinic asks about what it treats and about its own prices, and hands the answers on', async () => {
  const clinic = {
    mainClinics: 'a',
    subCategories: [idOf('sub-category', 'Grief and loss'), 'gone'],
    clinicName: 'Grief',
  };
  // Given with the dearest first to show that the choices are sorted by `minPrice`: 90 comes
  // before 200. The open upper end is written as MAX_SAFE_INTEGER and gets the title 'More than
  // 200'.
  const prices = [
    { minPrice: 200, maxPrice: Number.MAX_SAFE_INTEGER },
    { minPrice: 90, maxPrice: 200 },
  ];
  store.dispatch(setMainClinic({ mainClinic: 'a', mainClinicData: { _id: 'a', prices } }));
  await openScreen('sessions-flow-b', clinic);
  await tap('Grief and loss');
  await tap('Next');
  await tap('A man');
  // The button doesn't wait for the question to go on by itself, which then happens no more.
  await tap('Next');
  await isAt('3 of 5');
  await tap('Arabic');
  await isAt('4 of 5');
  await tap('Skip');
  expect(screen.getAllByRole('radio').map((card) => card.textContent)).toEqual(['200 - 90', 'More than 200']);
  await tap('More than 200');
  // The skipped question arrives as an empty list, and the budget as a pair of lowest and highest
  // price.
  expect(await guide()).toMatchObject({
    ...clinic,
    isFromSessionsFlowB: true,
    subProblems: [{ id: idOf('sub-category', 'Grief and loss') }],
    consultantGender: [{ value: 'male' }],
    appointmentsLanguage: [{ title: 'Arabic' }],
    consultantExpertise: [],
    yourBudget: [{ value: [200, Number.MAX_SAFE_INTEGER] }],
  });
});
