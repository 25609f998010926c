import { callScreens } from '@/calls/bars/call-screens';
import { watchClock } from '@/foundation/clock';
import { isAnythingLocked } from '@/foundation/locked';
import { navigationRef } from '@/foundation/navigation';
import { isWindowOpen } from '@/foundation/navigation/open-windows';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { readTimeZone, timeZone } from '@/foundation/time-zone';
import { giveUnsavedBack } from '@/foundation/unsaved';
import { isKeptAwake } from '@/platform/keep-awake/kept';
import { SENT_PURCHASES } from '@/server/payments/kept-under';

/** They can wait: a call that rings ends with its screen, and a film would begin anew. */
const goingOn = [...callScreens, 'event-meeting', 'display-video'];

type Place = NonNullable<ReturnType<typeof navigationRef.getRootState>>;

/** Where the patient goes on while the screens are built anew. */
export const kept: { place?: Pick<Place, 'routes'> } = {};

function keepPlace({ routes }: Place) {
  // It was opened with the time in words. The session stands on the home, too; what lies between would offer it again.
  const booked = routes.findLastIndex(({ name }) => name === 'booking-success-screen');
  kept.place = {
    routes: routes
      .filter((_route, at) => !at || at > booked)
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
  // Only the screen that has sent something can lead on to what comes of it.
  if (isAnythingLocked() || isKeptAwake()) return;
  // What a checkout sells is known only to its screen: built anew, it would sell it again.
  const checkout = place.routes.findIndex(({ name }) => name === 'payment-screen');
  const isCovered = checkout < place.routes.length - 1;
  if (checkout >= 0 && (isCovered || storage.getString(SENT_PURCHASES))) return;
  const { appointment } = store.getState().currentAppointment;
  // Its time is worded when it is stored.
  if (appointment) store.dispatch(updateCurrentAppointment(appointment._id, {}));
  giveUnsavedBack();
  keepPlace(place);
  timeZone.set(zone);
}

/** Whoever has flown sees the times of the place where they are: all screens are built anew, since parts keep theirs. */
export const followTimeZone = () => watchClock(follow);
