import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { waitFor } from '@testing-library/react';
import { usePaymentContext } from '../payment-context';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { http } from '@/server/client';
import { getSchedule } from '@/server/consultants';
import { getCourses } from '@/server/courses';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { type PaymentState } from '../payment-context';
import { PaymentScreenHOC } from './PaymentScreenHOC';

const Stack = createStackNavigator();

/** Does what a patient does, and gives the screen the moment that it needs to show it. */
export async function doing<Result>(work: () => Result | Promise<Result>): Promise<Result> {
  const result = await work();
  await new Promise((drawn) => setTimeout(drawn, 20));
  return result;
}
const Empty = () => null;

/**
 * Checkout without its drawing: a test reads and does what the sections do, against the local service.
 */
export function paymentScreen() {
  const service = signedInService();
  // Somebody whose wallet holds enough for a session, and who has a son.
  beforeEach(async () => {
    store.dispatch({ type: 'auth-user', payload: await service.session('later') });
    await service.fail({
      path: 'v2.0/api/family-members',
      status: 200,
      body: [{ _id: 'son', name: 'Salman' }],
    });
  });
  afterEach(() => storage.clearAll());

  const container = createNavigationContainerRef();
  const shown = {} as { state: PaymentState };
  const PaymentScreen = PaymentScreenHOC(function Screen() {
    shown.state = usePaymentContext();
    return null;
  });
  return {
    service,
    container,
    /** What the payment screen has drawn last. */
    now: () => shown.state,
    async open(params: object) {
      const routes = [{ name: 'home-bottom-tabs' }, { name: 'payment-screen', params }];
      renderIn(
        'en',
        <NavigationContainer ref={container} initialState={{ routes }}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen name="home-bottom-tabs" component={Empty} />
            <Stack.Screen name="payment-screen" component={PaymentScreen} />
            <Stack.Screen name="booking-success-screen" component={Empty} />
            <Stack.Screen name="new-consultants-screen" component={Empty} />
            <Stack.Screen name="insuranceRequestStatus" component={Empty} />
          </Stack.Navigator>
        </NavigationContainer>,
      );
      await waitFor(() => expect(shown.state.wallet.isLoading).toBe(false));
    },
    press: (method: Parameters<PaymentState['book']>[0]) => doing(() => shown.state.book(method)),
    sent: async (path: string) => (await service.requests(path)).length,
  };
}

export async function aCourse() {
  const { data } = await getCourses(1);
  const course = data!.find(({ price, hasJoined }) => price && !hasJoined)!;
  return { course: { _id: course._id, title: 'Sleep', consultants: [] }, price: course.price };
}

type Offered = {
  _id: string;
  cost: number;
  employeeCost: number;
  isHalvioPlus: boolean;
  canOffer50PercentDiscount: boolean;
  acceptedDuration: { _id: string; duration: number }[];
};

/** A session at a time that is free, as the booking sheet hands it over. */
export async function aSession(fits: (consultant: Offered) => boolean = () => true, minutes = 45) {
  const { data } = await http.get<{ data: Offered[] }>('v2.0/api/consultants/search', {
    params: { limit: 100 },
    headers: { apiversion: 'v3' },
  });
  for (const consultant of data.data.filter(fits)) {
    const duration = consultant.acceptedDuration.find((one) => one.duration === minutes);
    const schedule = duration && (await getSchedule(consultant._id, duration._id));
    const slot = Object.values(schedule ?? {})[0]?.slots[0];
    if (!slot) continue;
    return {
      consultant: {
        id: consultant._id,
        costValue: consultant.cost,
        employeeCostValue: consultant.employeeCost,
        canOffer50PercentDiscount: consultant.canOffer50PercentDiscount,
        speciality: 'Psychological',
      },
      duration: { ...duration, id: duration!._id },
      selectedPackage: { id: 'single', numberOfAppointments: 1, countLabel: '' },
      slot: { ...slot, dateLabel: 'Monday' },
    };
  }
  throw new Error('Nobody can be booked');
}
