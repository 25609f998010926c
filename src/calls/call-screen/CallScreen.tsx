import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useKeepAwake } from '@/platform/keep-awake';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AudioCall } from '../audio/AudioCall';
import { useCallContext } from '../call-context';
import { NetworkQuality } from '../network-quality/NetworkQuality';
import { VideoCall } from '../video/VideoCall';
import { ButtonsContainer } from './ButtonsContainer';
import { CallScreenHOC } from './CallScreenHOC';
import { JoiningMessage } from './JoiningMessage';
import { TreatmentPlanCard } from './TreatmentPlanCard';

function CallLayout() {
  const { mode, isFromAdmin, ...devices } = useCallContext();
  const isVideo = mode === 'video';
  useKeepAwake();
  return (
    <VariantView variant="WhiteBase" style={styles.screen} {...hiddenFromRecordings}>
      <AppStatusBar translucent barStyle={isVideo ? 'light-content' : 'dark-content'} />
      {isVideo ? (
        <View style={styles.screen}>
          <VideoCall />
        </View>
      ) : (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.screen}>
          <NetworkQuality />
          <AudioCall />
          <View style={styles.screen} />
          {isFromAdmin ? null : <TreatmentPlanCard />}
        </Animated.View>
      )}
      <ButtonsContainer />
      <JoiningMessage />
      <PermissionModal
        show={devices.showPermissionModal}
        setShow={devices.setShowPermissionModal}
        type={devices.permissionType}
      />
    </VariantView>
  );
}

export const CallScreen = CallScreenHOC(CallLayout);
export default CallScreen;

const styles = StyleSheet.create({ screen: { flex: 1 } });
