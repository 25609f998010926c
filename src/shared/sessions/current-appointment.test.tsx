import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { store } from '@/foundation/store';
import {
  registerPrescriptionLoader,
  setCurrentAppointment,
} from '@/foundation/store/slices/current-appointment';
import { appointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { useOwnAppointment } from './current-appointment';

const service = signedInService();
const Stack = createStackNavigator<Record<string, { appointmentId?: string } | undefined>>();
const container = createNavigationContainerRef();
const current = () => store.getState().currentAppointment.appointment?._id;

type Props = { route: { name: string; params?: { appointmentId?: string } } };

function Details({ route: { name, params } }: Props) {
  const { appointmentId, appointment, isLoading } = useOwnAppointment(params?.appointmentId);
  const shown = isLoading ? 'loading' : (appointment?._id ?? 'nothing');
  return <Text>{`${name}: ${appointmentId} ${shown}`}</Text>;
}

/** A stack whose screens slide in and out, so that one is removed only after the next is in front. */
async function openStack() {
  registerPrescriptionLoader(async () => null);
  renderIn(
    'en',
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="details" component={Details} />
        <Stack.Screen name="chat" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(container.isReady()).toBe(true));
}

const open = (screenName: string, _id: string, params?: { appointmentId: string }) =>
  act(async () => {
    await store.dispatch(setCurrentAppointment({ _id }));
    container.dispatch(StackActions.push(screenName, params));
  });
const goBack = () => act(async () => container.goBack());
const isGone = (text: string) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

test('an appointment opened over another one takes nothing from it', async () => {
  await openStack();
  await open('details', 'a');
  await open('chat', 'b', { appointmentId: 'b' });
  await screen.findByText('chat: b b');
  expect(current()).toBe('b');
  screen.getByText('details: a a');

  await goBack();
  await waitFor(() => expect(current()).toBe('a'));
  await isGone('chat: b b');
  expect(current()).toBe('a');

  // When the chat of the same appointment closes, the details keep the appointment.
  await open('chat', 'a');
  await screen.findByText('chat: a a');
  await goBack();
  await isGone('chat: a a');
  expect(current()).toBe('a');

  await goBack();
  await isGone('details: a a');
  expect(current()).toBeUndefined();
});

test('a screen that was given only an id loads the appointment, whichever is current', async () => {
  const { data } = await appointmentsApi('pending', 1);
  const { _id } = data[0]!;
  await openStack();
  await open('details', 'a');
  await open('chat', 'a', { appointmentId: _id });
  await screen.findByText(`chat: ${_id} ${_id}`);
  expect(current()).toBe(_id);
});

test('a session that was moved meanwhile has its new time when its screen comes back', async () => {
  const session = (await appointmentsApi('pending', 1)).data[0]!;
  const label = () => store.getState().currentAppointment.appointment?.dataAndTimeLabel;
  await openStack();
  await open('details', session._id);
  const before = label();
  await open('chat', 'a');
  const body = { ...session, startSlot: session.startSlot! + 30 };
  await service.fail({ path: 'api/appointments/:id', status: 200, body });
  await goBack();
  await waitFor(() => expect(label()).not.toBe(before));
  expect(current()).toBe(session._id);
});
