import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type ModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { schsIcon } from '../profile/icons';

interface SCHSModalProps {
  show: boolean;
  /** Hears when it is to slide out, and when it is gone. */
  setShow: (state: ModalState) => void;
}

/** Explains what the licence of a consultant stands for. */
export function SCHSModal({ show, setShow }: SCHSModalProps) {
  const close = () => setShow({ show: false, visible: true });
  return (
    <Sheet
      state={{
        show,
        visible: true,
        onClose: close,
        onCloseAnimationFinished: () => setShow({ show: false, visible: false }),
      }}
      title={strings.makeSureOfQuality}
      hidesTitle
      action={<ActionButton btnText={strings.understood} onPress={close} />}
    >
      <View style={styles.contents}>
        <AppText look="headline" textAlign="center" style={styles.title}>
          {strings.makeSureOfQuality}
        </AppText>
        <AppIcon icon={schsIcon} size={64} />
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.certifiedMessage}
        </AppText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  contents: { alignItems: 'center', gap: down.apart, paddingBottom: down.apart },
  title: { maxWidth: '80%' },
});
