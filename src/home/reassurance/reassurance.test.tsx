import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { readVelmorAppointment } from '@/server/chat';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { VelmorCard } from './VelmorCard';

const service = signedInService();
const Stack = createStackNavigator();

const sessionWith = (consultant: string, appointment: string) =>
  readVelmorAppointment({
    appointment,
    consultant,
    consultantName: 'A plain name',
    consultantNameV2: 'not in two languages',
    expiresAt: new Date(Date.now() + 3_725_000).toISOString(),
  });

const home = (appointment: string) => (
  <NavigationContainer ref={navigationRef}>
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="home">
        {() => <VelmorCard velmorAppointment={sessionWith('c1', appointment)} />}
      </Stack.Screen>
      <Stack.Screen name="chat-screen">{() => null}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

const press = () => fireEvent.click(screen.getByRole('button', { name: 'Open chat' }));
const isInChat = (appointmentId: string) =>
  waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'chat-screen',
      params: { appointmentId, consultantId: 'c1' },
    }),
  );
const isRead = async (appointmentId: string) =>
  service.fail({
    path: 'api/appointments/:id',
    status: 200,
    times: 1,
    body: { _id: appointmentId, id: appointmentId, consultant: { _id: 'c1' } },
  });

test('the chat of the session opens, read once, and that of another one after it', async () => {
  await service.fail({ path: 'api/appointments/:id', status: 500, times: 1 });
  const { rerender } = renderIn('en', home('a1'));
  expect(screen.getByText('A plain name')).toBeTruthy();
  expect(screen.getByRole('timer').textContent).toMatch(/^01:02:0\d$/);

  press();
  await screen.findByText(/Your session couldn’t be opened/);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));

  await isRead('a1');
  for (let time = 0; time < 2; time += 1) {
    press();
    await isInChat('a1');
    await act(async () => navigationRef.goBack());
  }
  expect(await service.requests('api/appointments/:id')).toHaveLength(2);

  await isRead('a2');
  rerender(home('a2'));
  press();
  await isInChat('a2');
});
