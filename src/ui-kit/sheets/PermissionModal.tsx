import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { openAppSettings } from '@/platform/permissions';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { cameraIcon, filesIcon, micIcon } from '@/ui-kit/icons/permissions';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AppBottomSheet } from './AppBottomSheet';
import { useKept } from './sheet-state';

interface PermissionModalProps {
  show: boolean;
  /** Called with false when the patient closes the sheet. */
  setShow: (show: boolean) => void;
  /** "mic" or "camera"; anything else means photos and files. */
  type?: string;
  /** The icon, for a permission that only one feature needs. */
  icon?: string;
  message?: string;
  /** Opens the settings for this permission. False if there are none. */
  openSettings?: () => Promise<boolean>;
  onCloseAnimationFinished?: () => void;
}

/** Asks for a permission that was refused before. Only the settings can give it now. */
export function PermissionModal({
  show,
  setShow,
  type,
  openSettings = openAppSettings,
  ...props
}: PermissionModalProps) {
  const asked = useKept(type, show);
  const [isInBrowser, setIsInBrowser] = useState(false);
  const { icon, message } = {
    mic: { icon: micIcon, message: strings.micPermissionMessage },
    camera: { icon: cameraIcon, message: strings.cameraPermissionMessage2 },
  }[asked ?? ''] ?? { icon: filesIcon, message: strings.imagesPermissionMessage };
  return (
    <AppBottomSheet
      show={show}
      name={strings.permissionsNeeded}
      height={Math.max(width(360), height(360))}
      onClose={() => setShow(false)}
      onCloseAnimationFinished={props.onCloseAnimationFinished}
    >
      <View style={styles.contents}>
        <VariantView variant="Blue03" style={styles.badge}>
          <AppIcon icon={props.icon ?? icon} size={32} />
        </VariantView>
        <AppText accessibilityRole="header" look="subject" textAlign="center" style={styles.text}>
          {strings.permissionsNeeded}
        </AppText>
        <AppText
          aria-live="polite"
          look="text"
          variant="Black02"
          textAlign="center"
          style={[styles.text, styles.message]}
        >
          {isInBrowser ? strings.allowInBrowser : (props.message ?? message)}
        </AppText>
        <ActionButton
          btnText={strings.openSettings}
          btnStyle={styles.button}
          onPress={() => void openSettings().then((isOpen) => setIsInBrowser(!isOpen))}
        />
      </View>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  contents: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
  },
  badge: {
    width: width(72),
    height: width(72),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: down.edge,
  },
  text: { maxWidth: width(296) },
  message: { flexGrow: 1, marginVertical: down.close },
  button: { alignSelf: 'stretch' },
});
