import '@/foundation/strings/feature-texts';
import { useEffect } from 'react';
import { KeysComponent } from '@/chat/keys/KeysComponent';
import { useUserId } from '@/foundation/here';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { setInstantImages } from '@/foundation/store/slices/instant-images';
import { preloadImages } from '@/platform/images';
import { crashReports } from '@/platform/sinks';
import { useRecentConsultants } from '@/server/consultants';
import { PushNotificationWrapper } from '@/shell/push/PushNotificationWrapper';
import { EarlierPayments } from './EarlierPayments';

/** Draws nothing. Everything that works for the patient beside the screens. */
export default function PatientServices() {
  return (
    <>
      <PushNotificationWrapper />
      <KeysComponent />
      <RecentConsultantsComponent />
      <EarlierPayments />
    </>
  );
}

/** A server picture has at least three dots in its address. Shorter ones stand for a missing picture. */
const isPicture = (address?: string): address is string => (address?.split('.').length ?? 0) >= 4;

/** Loads the pictures of consultants who are online now, before a screen asks for them. */
function RecentConsultantsComponent() {
  const dispatch = useAppDispatch();
  const id = useUserId();
  const uniqueID = useAppSelector((state) => state.auth.user?.user?.uniqueID);
  const { data } = useRecentConsultants();

  useEffect(() => {
    if (!id || !Array.isArray(data?.onlineConsultants)) return;
    const images = data.onlineConsultants.flatMap(({ profile_image, profile_image_hash }) =>
      isPicture(profile_image) ? [{ uri: profile_image, imageHash: profile_image_hash }] : [],
    );
    preloadImages(images.map(({ uri }) => uri));
    dispatch(setInstantImages({ images }));
  }, [data, dispatch, id]);

  useEffect(() => {
    if (id) crashReports.setUser({ id, uniqueID });
  }, [id, uniqueID]);

  return null;
}
