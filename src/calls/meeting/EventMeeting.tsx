import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useEventMeetingContext } from '@/foundation/contexts';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useKeepAwake } from '@/platform/keep-awake';
import { preventScreenshots } from '@/platform/screenshots';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { VariantView } from '@/ui-kit/view/VariantView';
import { JoiningMessage } from '../call-screen/JoiningMessage';
import { MeetingNetworkQuality } from '../network-quality/MeetingNetworkQuality';
import { EventMeetingHOC } from './EventMeetingHOC';
import { MeetingButtons } from './MeetingButtons';
import { MeetingHeader } from './MeetingHeader';
import { ParticipatesList } from './ParticipatesList';

/** The live meeting of an event or a support group. */
function EventMeeting() {
  const { own, showPermissionModal, setShowPermissionModal, permissionType } = useEventMeetingContext();
  const { bottom } = useCustomInsets();
  useKeepAwake();
  // Others show their faces and names here.
  useFocusEffect(preventScreenshots);
  usePageTitle(strings.ongoingCall);
  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <AppScreenContainer bottomInsets={0}>
        <AppHeader hideBorder titleComponent={<View />} />
        <MeetingHeader />
        <ParticipatesList />
        <MeetingButtons />
        <VariantView variant="grayBackground" style={{ height: bottom }} />
      </AppScreenContainer>
      <MeetingNetworkQuality isLive={own?.hasAudio === true} />
      <JoiningMessage />
      <PermissionModal show={showPermissionModal} setShow={setShowPermissionModal} type={permissionType} />
    </View>
  );
}

export default EventMeetingHOC(EventMeeting);

const styles = StyleSheet.create({ whole: { flex: 1 } });
