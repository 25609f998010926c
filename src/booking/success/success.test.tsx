import { idOf } from '@local-service/records';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { addAlarm, addToCalendar } from '@/platform/calendar';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { type BookingSuccessParams } from '../routes';
import AppointmentBookingSuccessScreen from './AppointmentBookingSuccessScreen';

jest.mock('@/platform/calendar', () => ({ addToCalendar: jest.fn(), addAlarm: jest.fn() }));

const service = signedInService();
const Stack = createStackNavigator();
const Nothing = () => null;
const container = createNavigationContainerRef();

const empty = [
  'home-bottom-tabs',
  'course-details',
  'mettingdetails',
  'program-details',
  'tickets-screen',
  'chat-screen',
  'program-consultants',
  'consultant-profile',
  'halvioPlus',
];

function open(params: BookingSuccessParams, below = ['course-details']) {
  renderIn(
    'en',
    <NavigationContainer
      ref={container}
      initialState={{
        index: below.length + 1,
        routes: [
          { name: 'home-bottom-tabs' },
          ...below.map((name) => ({ name })),
          { name: 'booking-success-screen', params },
        ],
      }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {empty.map((name) => (
          <Stack.Screen key={name} name={name} component={Nothing} />
        ))}
        <Stack.Screen name="booking-success-screen" component={AppointmentBookingSuccessScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(() => fireEvent.click(button(name)));
/** The buttons of the footer. Only they have a label; others are named by their contents. */
const buttons = () =>
  screen.getAllByRole('button').flatMap((found) => found.getAttribute('aria-label') ?? []);
const routes = () => container.getRootState()!.routes.map(({ name, params }) => [name, params]);

const event: BookingSuccessParams['event'] = {
  id: 'e1',
  title: 'Calm sleep',
  consultants: [],
  dateLabel: '5 Jan',
  eventDate: { startDate: '2027-01-05', endDate: '2027-01-06' },
  eventTime: { startTime: '23:00', endTime: '00:30' },
};
const order = (more: object): BookingSuccessParams['ziriduData'] => ({
  branch: { _id: 'b' },
  customeDate: { name: '', phone: '', nationalId: '' },
  ...more,
});
const home = ['home-bottom-tabs', undefined];

type Case = [name: string, BookingSuccessParams, shown: string[], steps: string[], leadsTo: unknown[]];

test.each<Case>([
  [
    'a package of sessions, which moved to another specialist',
    { appointmentsCount: 4, price: 669.38, appointmentTime: '5 Jan • 7 PM', isTransferred: true },
    ['669.38', 'Sessions4', 'Day and time5 Jan • 7 PM'],
    ['Sessions', 'Add to calendar'],
    [['home-bottom-tabs', { screen: 'appointments', params: { isTransferred: true } }]],
  ],
  [
    'a program',
    { programId: 'p', programName: 'Calm', dateLabel: '5 Jan', programSubscriptionId: 's', price: 0 },
    ['ProgramCalm', 'First session5 Jan'],
    ['Go to the program', 'Add to calendar'],
    [
      home,
      ['course-details', undefined],
      ['program-details', { programId: 'p', programSubscriptionId: 's' }],
    ],
  ],
  [
    'a course',
    { course: { _id: 'c', title: 'Sleep', videoCounts: 12 }, price: 99 },
    ['99', 'CourseSleep', 'Videos12'],
    ['Start the course', 'Go to home'],
    [home, ['course-details', { _id: 'c' }]],
  ],
  [
    'an event',
    { event, price: 0 },
    ['EventCalm sleep', 'Day and time5 Jan'],
    ['Go to the event', 'Add to calendar'],
    [home, ['course-details', undefined], ['mettingdetails', { eventId: 'e1' }]],
  ],
  [
    'a request for a refund',
    { isRefundRequest: true, title: 'Sent', subtitle: 'Two days' },
    ['Sent', 'Two days'],
    ['Follow my request', 'Go to home'],
    [home, ['course-details', undefined], ['tickets-screen', undefined]],
  ],
  [
    'an instant session',
    { isInstant: true, consultantType: 'doctor', counselingType: 'Family', price: 100 },
    ['SpecialistDoctor', 'Kind of sessionFamily'],
    ['Sessions'],
    [['home-bottom-tabs', { screen: 'appointments', params: {} }]],
  ],
])('%s: what was booked, and the way on', (_name, params, shown, steps, leadsTo) => {
  open(params);
  for (const text of shown) expect(document.body.textContent).toContain(text);
  expect(document.body.textContent?.includes(strings.youHavePaid)).toBe(Boolean(params.price));
  expect(buttons()).toEqual(steps);
  act(() => container.goBack());
  expect(container.getCurrentRoute()?.name).toBe('booking-success-screen');
  press(steps[0]!);
  expect(routes()).toEqual(leadsTo);
});

test.each([
  ['a treatment plan in a chat', ['chat-screen', 'program-consultants', 'consultant-profile'], 'chat-screen'],
  ['the program’s page', ['program-details', 'program-consultants', 'consultant-profile'], undefined],
  ['a specialist on that page', ['chat-screen', 'program-details', 'consultant-profile'], 'chat-screen'],
])('a patient who joined a program from %s isn’t led back to booking it', (_from, below, back) => {
  const params = { programId: 'p', programSubscriptionId: 's' };
  open({ ...params, programName: 'Calm', price: 0 }, below);
  press('Go to the program');
  expect(routes()).toEqual([home, ...(back ? [[back, undefined]] : []), ['program-details', params]]);
});

test('the way back from the offer of Plus doesn’t lead into the form of what has just been paid', async () => {
  open({ price: 100 }, ['course-details', 'tickets-screen']);
  fireEvent.click(await screen.findByText(strings.halvioPlusAfterSuccessTitle));
  await waitFor(() => expect(routes()).toEqual([home, ['halvioPlus', expect.anything()]]));
});

test.each<[string, BookingSuccessParams, string]>([
  ['what was paid wins', { price: 230, ziriduData: order({ package: { price: 260 } }) }, '230'],
  ['else the package', { ziriduData: order({ package: { price: 260 }, tests: [] }) }, '260'],
  [
    'else its tests',
    { ziriduData: order({ tests: [{ originalCost: 80.5 }, { originalCost: 20 }] }) },
    '100.50',
  ],
])('the price of a laboratory order: %s', (_name, params, amount) => {
  open(params);
  expect(document.body.textContent).toContain(`${strings.youHavePaid}${amount}${strings.fromYourBalance}`);
  expect(buttons()).toEqual(['Go to my tests']);
});

test('a session goes into the calendar with its new time, once; then comes the offer of an alert', async () => {
  const appointmentId = idOf('appointment', 'today');
  const moved = { _id: appointmentId, isV3: true, dateV3: '2027-01-05T00:00:00.000Z', start_time: 1430 };
  const reply = { ...moved, duration: 45, consultant: { _id: 'c', name: 'Sara' } };
  await service.fail({ path: 'api/appointments/:id', status: 200, body: reply, delayMs: 100 });
  open({ appointmentId, title: 'Moved' });
  press('Add to calendar');
  expect(addToCalendar).not.toHaveBeenCalled();
  await waitFor(() => expect(button('Add to calendar').getAttribute('aria-disabled')).not.toBe('true'));

  jest.mocked(addToCalendar).mockResolvedValueOnce(null);
  press('Add to calendar');
  await screen.findByText(strings.allowCalendarAccess);
  jest.mocked(addToCalendar).mockResolvedValue('17');
  press('Add to calendar');
  press('Add to calendar');
  await screen.findByText(strings.addToAlertMessage);
  expect(addToCalendar).toHaveBeenCalledTimes(2);
  const entry = {
    title: 'Session with Sara on Halvio',
    start: new Date('2027-01-05T23:50:00Z'),
    end: new Date('2027-01-06T00:35:00Z'),
  };
  expect(addToCalendar).toHaveBeenLastCalledWith(entry);

  jest.mocked(addAlarm).mockRejectedValueOnce(new Error());
  await act(async () => fireEvent.click(button('Yes')));
  screen.getByText(strings.addToAlertMessage);
  await act(async () => fireEvent.click(button('Yes')));
  await screen.findByText(strings.alertSuccessfullyAdded);
  expect(addAlarm).toHaveBeenLastCalledWith('17', entry, 60);
});
