import { screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { strings } from '@/foundation/strings';
import { type ConsultantProfile, readConsultant } from '@/server/consultants';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { freeTime } from '@/shared/consultant-card/free-time';
import { MatchedConsultantsHOC } from './MatchedConsultantsHOC';

const service = signedInService();
const SEARCH = 'v2.0/api/consultants/search';

test('others at about the same price, who have time for somebody new', async () => {
  const nearestIdleTime = { date: '01/01/2027', time: { from: 600 } };
  const data = [
    { _id: 'own', nameV2: { ar: 'أ', en: 'Own' }, nearestIdleTime },
    { _id: 'busy', nameV2: { ar: 'ب', en: 'Busy' } },
    { _id: 'closed', nameV2: { ar: 'ج', en: 'Closed' }, nearestIdleTime, allowOnlyOldPatientsBooking: true },
    { _id: 'other', nameV2: { ar: 'د', en: 'Other' }, nearestIdleTime },
  ];
  await service.fail({ path: SEARCH, status: 200, body: { page: 1, pageCount: 1, data } });
  const record = readConsultant({ _id: 'own', type: 'specialist', subcategory: [{ _id: 's' }] });
  // Prices of 30 and of 60 minutes.
  const consultant = { ...record, cost: '170', costValue: '340' } as unknown as ConsultantProfile;
  const Profile = () => <MatchedConsultantsHOC consultant={consultant} />;
  openScreens({ 'consultant-profile': Profile });
  await screen.findByText('Other');
  expect(screen.queryByText(/Own|Busy|Closed/)).toBeNull();
  const [{ query } = {}] = await service.requests(SEARCH);
  expect(query).toMatchObject({ min_cost: '140', max_cost: '540', subcategories: 's', limit: '10' });
});

test.each([
  ['2027-01-01', 'Today 01:00 PM'],
  ['2026-12-31', 'Tomorrow 01:00 PM'],
  ['2026-12-30', '01 Jan • 01:00 PM'],
])('seen on %s a free time is "%s"', (today, text) => {
  strings.setLanguage('en');
  const start = new Date(2027, 0, 1, 13);
  const date = `0${start.getUTCDate()}/01/2027`;
  const from = start.getUTCHours() * 60 + start.getUTCMinutes();
  const slot = { nearestIdleTimeValue: { date, time: { from } } };
  expect(freeTime(slot, false, dayjs(today))).toBe(text);
});
