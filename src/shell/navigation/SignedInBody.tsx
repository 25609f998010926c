import '@/foundation/strings/feature-texts';
import { useEffect } from 'react';
import { CallHandler } from '@/calls/bars/CallHandler';
import { SnackBars } from '@/calls/bars/SnackBars';
import { navigate } from '@/foundation/navigation';
import { leftUnsaved } from '@/foundation/unsaved';
import { withdrawAlerts } from '@/platform/alert';
import { isIos } from '@/platform/device';
import { useAppSettings } from '@/server/account';
import { returnToPicking } from '@/shared/conversation/picking';
import { connectLayers } from '@/shell/start/connect-layers';
import { NotificationsReminderModal } from '@/shell/upkeep/NotificationsReminderModal';
import { SettingsComponent } from '@/shell/upkeep/SettingsComponent';
import { SignInAgain } from '@/shell/upkeep/SignInAgain';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
import { fetchScreensAhead } from './fetch-ahead';
import { RootStack } from './RootStack';

connectLayers();

type Props = { initialUserId: string | undefined };

/** The app for patients and guests, after the way in. */
export default function SignedInBody({ initialUserId }: Props) {
  // Asked for here, so that every screen finds the server's switches already on their way.
  useAppSettings();
  // Questions for this patient must not stay open for the next one.
  useEffect(() => withdrawAlerts, []);
  useEffect(fetchScreensAhead, []);
  useEffect(() => {
    // The goals are asked for only once, so a reload has to come back to them.
    if (leftUnsaved('patient-goals')) navigate('patient-goals');
    else returnToPicking();
  }, []);
  return (
    <>
      <SnackBars />
      <RootStack />
      <NotificationsReminderModal />
      <CallHandler />
      <SettingsComponent initialUserId={initialUserId} />
      <SignInAgain />
      {isIos ? <NoUserLoginModal /> : null}
    </>
  );
}
