import '@/foundation/strings/inside';
import { KeysComponent } from '@/chat/keys/KeysComponent';
import { PushNotificationWrapper } from '@/shell/push/PushNotificationWrapper';
import { RecentConsultantsComponent } from './RecentConsultantsComponent';

/** Draws nothing: what works for the patient beside the screens. */
export default function PatientServices() {
  return (
    <>
      <PushNotificationWrapper />
      <KeysComponent />
      <RecentConsultantsComponent />
    </>
  );
}
