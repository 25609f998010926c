import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { inFront, openScreens } from '@/shell/testing';
import { TestConsultantsList } from './TestConsultantsList';

const service = signedInService();
const PATH = 'api/tests/consultants';
const Screen = () => <TestConsultantsList test="npd" />;

test('consultants who have time soonest come first, and a booking is known to have begun here', async () => {
  const at = (hour: number) => ({ date: '01/01/2027', time: { from: hour * 60 } });
  const data = [
    { _id: 'none', nameV2: { ar: 'أ', en: 'None' } },
    { _id: 'late', nameV2: { ar: 'ب', en: 'Late' }, nearestIdleTime: at(13) },
    { _id: 'soon', nameV2: { ar: 'ج', en: 'Soon' }, nearestIdleTime: at(11), cost: 175 },
  ];
  await service.fail({ path: PATH, status: 200, body: { data } });
  openScreens({ page: Screen });
  await screen.findByText('Soon');
  expect(screen.getAllByText(/^(None|Late|Soon)$/).map(({ textContent }) => textContent)).toEqual([
    'Soon',
    'Late',
    'None',
  ]);
  expect(screen.getByText('87.50')).toBeTruthy();
  await service.fail({ path: 'api/consultants', status: 200, body: [{ _id: 'soon' }] });
  fireEvent.click(screen.getByText('Soon'));
  await waitFor(() => expect(inFront()?.name).toBe('consultant-profile'));
  expect(store.getState().appointmentTag.appointmentTag).toBe('TESTS_APPOINTMENTS');
});

test('a list that can’t be read leaves no trace', async () => {
  await service.fail({ path: PATH, status: 500 });
  openScreens({ page: Screen });
  const title = strings.WeRecommendConsultantsWhoWillAssistYou;
  expect(screen.getByText(title)).toBeTruthy();
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
});
