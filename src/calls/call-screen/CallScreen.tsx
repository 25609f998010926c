import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useKeepAwake } from '@/platform/keep-awake';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { VariantView } from '@/ui-kit/view/VariantView';
import { InfoComponent } from '../audio/InfoComponent';
import { useCallContext, CallContext } from '../call-context';
import { NetworkQuality } from '../network-quality/NetworkQuality';
import { VideoCallComponent } from '../video/VideoCallComponent';
import { ButtonsContainer } from './ButtonsContainer';
import { JoiningMessage } from './JoiningMessage';
import { TreatmentPlanCard } from './TreatmentPlanCard';
import { useCallData } from './use-call-data';

/** The call that the route names. When it names another call, the screen starts from the beginning. */
export default function CallScreen() {
  return <CallScreenHOC key={useRouteParams<'call-screen'>().channelName} />;
}

export function CallScreenHOC() {
  return (
    <CallContext value={useCallData()}>
      <CallLayout />
    </CallContext>
  );
}

function CallLayout() {
  const { mode, isFromAdmin, ...devices } = useCallContext();
  const isVideo = mode === 'video';
  useKeepAwake();
  return (
    <VariantView variant="WhiteBase" style={styles.screen} {...hiddenFromRecordings}>
      <AppStatusBar barStyle={isVideo ? 'light-content' : 'dark-content'} />
      {isVideo ? (
        <View style={styles.screen}>
          <VideoCallComponent />
        </View>
      ) : (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.screen}>
          {/* Not all of it fits on a phone that lies flat. */}
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
            <NetworkQuality />
            <InfoComponent />
            <View style={styles.screen} />
            {isFromAdmin ? null : <TreatmentPlanCard />}
          </ScrollView>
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

const styles = StyleSheet.create({ screen: { flex: 1 }, contents: { flexGrow: 1 } });
