import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs, webengage } from '@/foundation/analytics';
import { height, maxScreenWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Channel, ChannelBoxes } from '@/sign-in/profile/ChannelBoxes';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { Row } from '@/ui-kit/view/Row';
import { useSaveAnswer } from './use-save-answer';

interface ChooseCommunicationMethodsProps {
  show: boolean;
  onClose: () => void;
}

/** Asks on which channels the patient wants to hear from the service. */
export function ChooseCommunicationMethods({ show, onClose }: ChooseCommunicationMethodsProps) {
  const [isDrawn, setIsDrawn] = useState(show);
  if (show && !isDrawn) setIsDrawn(true);
  if (!isDrawn) return null;
  return (
    <SheetWindow onRequestClose={onClose}>
      <AppBottomSheet
        show={show}
        height={height(360)}
        onClose={onClose}
        onCloseAnimationFinished={() => setIsDrawn(false)}
      >
        <ChannelForm onClose={onClose} />
      </AppBottomSheet>
    </SheetWindow>
  );
}

function ChannelForm({ onClose }: { onClose: () => void }) {
  const [channels, setChannels] = useState<Channel[]>(['WHATSAPP', 'SMS']);
  const { isSaving, save } = useSaveAnswer();
  const confirm = () =>
    save({ communicationChannel: channels }, () => {
      onClose();
      if (!channels.length) return;
      // The service knows the second box by the name of what it once stood for.
      webengage.track('preferred channel', {
        whatsapp: channels.includes('WHATSAPP'),
        email: channels.includes('SMS'),
      });
    });
  return (
    <View style={styles.contents}>
      <Row justifyContent="flex-end">
        <AppPressableIcon type="close" onPress={onClose} />
      </Row>
      <View style={styles.boxes}>
        <ChannelBoxes chosen={channels} onChange={setChannels} />
      </View>
      <View {...recordedAs('Signed_up')}>
        <ActionButton
          btnText={strings.confirm}
          isLoading={isSaving}
          onPress={confirm}
          btnStyle={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  contents: {
    flex: 1,
    width: '100%',
    maxWidth: maxScreenWidth,
    alignSelf: 'center',
    paddingHorizontal: width(16),
  },
  boxes: { flex: 1, paddingTop: height(16) },
  button: { height: height(56), marginBottom: height(24) },
});
