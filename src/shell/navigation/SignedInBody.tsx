import '@/foundation/strings/inside';
import { CallHandler } from '@/calls/bars/CallHandler';
import { SnackBars } from '@/calls/bars/SnackBars';
import { isIos } from '@/platform/device';
import { connectLayers } from '@/shell/start/connect-layers';
import { NotificationsReminderModal } from '@/shell/upkeep/NotificationsReminderModal';
import { SettingsComponent } from '@/shell/upkeep/SettingsComponent';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
import { RootStack } from './RootStack';

connectLayers();

type Props = { initialUserId: string | undefined };

/** The app for patients and guests, in place of the way in. */
export default function SignedInBody({ initialUserId }: Props) {
  return (
    <>
      <RootStack />
      <SnackBars />
      <NotificationsReminderModal />
      <CallHandler />
      <SettingsComponent initialUserId={initialUserId} />
      {isIos ? <NoUserLoginModal /> : null}
    </>
  );
}
