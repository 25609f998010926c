import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { type AppointmentRecord, formatAppointment, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useIsAhead } from '@/shared/use-is-ahead';
import { renderIn } from '@/ui-kit/testing';
import { AppointmentPrescription, mayBeMoved, prescriptionOf } from './AppointmentDetailsInfo';
import { familyCell, getList } from './info-cells';
import { RenderText } from './RenderText';

const session = (fields: Partial<AppointmentRecord> = {}) =>
  formatAppointment<AppointmentRecord>(
    {
      _id: 'a1',
      type: 'scheduled',
      status: 'pending',
      appointment_status: 'is-paid',
      consultant: { _id: 'c1' },
      duration: 45,
      ...fields,
    },
    false,
  );

test.each<[string, Partial<AppointmentRecord>, boolean]>([
  ['booked and paid', {}, true],
  ['held but not paid', { appointment_status: 'un-paid' }, false],
  ['running', { status: 'on-going' }, false],
  ['cancelled', { status: 'cancelled' }, false],
  ['instant', { type: 'instant', consultant: null }, false],
  ['without an hour', { isVelmorAppointment: true }, false],
])('another time for a session that is %s: %#', (_kind, fields, expected) => {
  expect(mayBeMoved(session(fields))).toBe(expected);
});

test('a session that begins while its page is open can no longer be moved', () => {
  jest.useFakeTimers();
  const day = 86_400_000;
  // Further ahead than a timer can wait.
  const start = Date.now() + 40 * day;
  const { result } = renderHook(() => useIsAhead(start));
  act(() => jest.advanceTimersByTime(39 * day));
  expect(result.current).toBe(true);
  act(() => jest.advanceTimersByTime(2 * day));
  expect(result.current).toBe(false);
  jest.useRealTimers();
});

test('a session says whom it is for once the family is known, and a reassurance session has no hour', () => {
  const relation = { _id: 'r1', name: { ar: 'ابن', en: 'Son' } };
  const family = [
    { _id: 'm1', name: 'Salman', relation },
    { _id: 'm2', name: 'Huda', relation, customRelation: 'neighbour' },
  ];
  strings.setLanguage('en');
  const cellOf = (familyMember: string | null, members = family) =>
    familyCell(session({ familyMember }), members)?.subtitle;
  expect(['m1', 'm2', 'm3', null].map((id) => cellOf(id))).toEqual([
    'Salman (Son)',
    'Huda (neighbour)',
    undefined,
    undefined,
  ]);
  expect(cellOf('m1', [])).toBeUndefined();
  const hidden = getList(session({ isVelmorAppointment: true })).filter(({ hide }) => hide);
  expect(hidden.map(({ title }) => title)).toEqual([strings.date_AND_Time, strings.appointmentDuration2]);
});

const prescription = { _id: 'p1', hasDispensingOrderRequest: true };

test.each([
  ['is being read', { data: null, isLoading: true }, null],
  ['is there', { data: prescription, isLoading: false }, prescription],
  ['does not exist', { data: null, isLoading: false, isError: null }, null],
  ['could not be read', { data: null, isLoading: false, isError: true }, { _id: 'named' }],
])('a prescription that %s', (_state, state, expected) => {
  expect(prescriptionOf({ prescription: state, medicinePrescription: 'named' })).toEqual(expected);
});

test.each([
  [`01/01/${new Date().getFullYear() - 10}`, 0],
  ['01/01/1990', 1],
])('the prescription of somebody born on %s', (date_of_birth, openings) => {
  const user = { access_token: 't', user: { id: 'u1', date_of_birth } };
  store.dispatch({ type: 'auth-user', payload: user } as never);
  const onOpen = jest.fn();
  const appointment = { ...session(), prescription: { data: prescription, isLoading: false } };
  renderIn('en', <AppointmentPrescription appointment={appointment} onOpen={onOpen} />);
  fireEvent.click(screen.getByRole('button', { name: strings.view }));
  expect(onOpen).toHaveBeenCalledTimes(openings);
  expect(screen.queryAllByText(strings.isLessThan18ForPrescreption)).toHaveLength(1 - openings);
});

test.each([
  ['Breathe slowly.', ['Breathe slowly.'], []],
  ['Read HTTPS://a.example/b, then rest', ['Read ', 'HTTPS://a.example/b,', ' then rest'], [1]],
  ['ftp://a http://b', ['ftp://a', ' http://b'], [0]],
  ['www.a.example', ['www.a.example'], []],
])('advice: %s', (text, lines, links) => {
  const { container } = renderIn('en', <RenderText text={text} />);
  const leaves = [...container.querySelectorAll('[dir]')];
  expect(leaves.map(({ textContent }) => textContent)).toEqual(lines);
  expect(screen.queryAllByRole('link').map((link) => leaves.indexOf(link))).toEqual(links);
});
