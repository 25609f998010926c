import '@/foundation/strings/feature-texts';
import { KeysComponent } from '@/chat/keys/KeysComponent';
import { EarlierPurchases } from '@/checkout/EarlierPurchases';
import { EarlierPayments } from '@/wallet/EarlierPayments';
import { PushNotificationWrapper } from '@/shell/push/PushNotificationWrapper';
import { RecentConsultantsComponent } from './RecentConsultantsComponent';

/** Draws nothing: what works for the patient beside the screens. */
export default function PatientServices() {
  return (
    <>
      <PushNotificationWrapper />
      <KeysComponent />
      <RecentConsultantsComponent />
      <EarlierPurchases />
      <EarlierPayments />
    </>
  );
}
