import { callScreens } from '@/calls/bars/call-screens';
import { watchClock } from '@/foundation/clock';
import { navigationRef } from '@/foundation/navigation';
import { isWindowOpen } from '@/foundation/navigation/open-windows';
import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { readTimeZone, timeZone } from '@/foundation/time-zone';
import { giveUnsavedBack } from '@/foundation/unsaved';

/** They can wait: a call that rings ends with its screen. */
const goingOn = [...callScreens, 'event-meeting'];

type Place = NonNullable<ReturnType<typeof navigationRef.getRootState>>;

/** Where the patient goes on while the screens are built anew. */
export const kept: { place?: Pick<Place, 'routes'> } = {};

function keepPlace({ routes }: Place) {
  kept.place = {
    routes: routes
      // It was opened with the time in words. The session stands on the home, too.
      .filter(({ name }) => name !== 'booking-success-screen')
      // The tab that was asked for last would count more than the one that the patient has gone to since.
      .map((route) => (route.state ? { ...route, params: { ...route.params, screen: undefined } } : route)),
  };
}

function follow() {
  const zone = readTimeZone();
  const place = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (zone === timeZone.get() || !place || place.routes.some(({ name }) => goingOn.includes(name))) return;
  // Sheets end with their screens, such as the bank's page or the search for a specialist. So they can wait, too.
  if (isWindowOpen()) return;
  // What a covered checkout has sold is known only to its screen: built anew, it would sell it again.
  if (place.routes.slice(0, -1).some(({ name }) => name === 'payment-screen')) return;
  const { appointment } = store.getState().currentAppointment;
  // Its time is worded when it is stored.
  if (appointment) store.dispatch(updateCurrentAppointment(appointment._id, {}));
  giveUnsavedBack();
  keepPlace(place);
  timeZone.set(zone);
}

/** Whoever has flown sees the times of the place where they are: all screens are built anew, since parts keep theirs. */
export const followTimeZone = () => watchClock(follow);
