import { report, segmentClient, webengage } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { storage } from '@/foundation/storage';
import { type AuthSession } from '@/foundation/store';
import { supportMessaging } from '@/platform/sinks';
import { enter } from '@/sign-in/pager/enter';

/** A number is verified; its owner may be a patient already or become one on the next page. */
export function reportVerified({ user }: AuthSession, mobile: string) {
  report(signInEvents.codeVerified, { mobile });
  if (!user.id) return;
  supportMessaging.loginUserWithUserAttributes({ userId: user.id });
  supportMessaging.updateUser({ customAttributes: { country: user.country ?? null } });
}

/** Signs in a patient who has a profile. What else the engagement service learns comes from the session's upkeep. */
export function enterKnownPatient(session: AuthSession) {
  const { id, name } = session.user;
  if (id) {
    webengage.user.login(id);
    storage.set('myUserId', id);
  }
  supportMessaging.updateUser({ name });
  enter(session);
  segmentClient.identify(`patient:${id}`, { name, user_id: id });
  report(signInEvents.signedIn);
}
