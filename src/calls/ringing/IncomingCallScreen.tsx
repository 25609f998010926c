import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useCustomInsets } from '@/foundation/sizing';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { VariantView } from '@/ui-kit/view/VariantView';
import { IncomingCallComponent } from './IncomingCallComponent';
import { useRingingCall } from './use-ringing-call';

/** Rings while the app is open. */
export default function IncomingCallScreen() {
  const { showPermissionModal, setShowPermissionModal, permissionType, ...call } = useRingingCall();
  const { top, bottom } = useCustomInsets(true);
  return (
    <VariantView variant="white" style={styles.screen} {...hiddenFromRecordings}>
      <AppStatusBar translucent barStyle="dark-content" />
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <IncomingCallComponent {...call} />
      </View>
      <PermissionModal show={showPermissionModal} setShow={setShowPermissionModal} type={permissionType} />
    </VariantView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
