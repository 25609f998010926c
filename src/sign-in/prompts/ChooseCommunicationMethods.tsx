import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Channel, ChannelBoxes } from '@/sign-in/profile/ChannelBoxes';
import { reportChannels } from '@/sign-in/profile/report-channels';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { Row } from '@/ui-kit/view/Row';
import { useSaveAnswer } from './use-save-answer';

interface ChooseCommunicationMethodsProps {
  show: boolean;
  onClose: () => void;
}

/** Asks on which channels the patient wants to hear from the service. */
export function ChooseCommunicationMethods({ show, onClose }: ChooseCommunicationMethodsProps) {
  const [isDrawn, onGone] = useDrawn(show);
  if (!isDrawn) return null;
  return (
    <SheetWindow onRequestClose={onClose}>
      <AppBottomSheet show={show} height={height(360)} onClose={onClose} onCloseAnimationFinished={onGone}>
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
      reportChannels(channels);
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
    ...phoneWidth,
    paddingHorizontal: width(16),
  },
  boxes: { flex: 1, paddingTop: height(16) },
  button: { height: height(56), marginBottom: height(24) },
});
