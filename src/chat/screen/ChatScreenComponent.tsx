import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { AppointmentTransferringModal, ChatModals } from '@/chat-messages';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { ChatContext } from '@/foundation/contexts';
import { PlaceholderContext } from '@/foundation/lazy';
import { useCustomInsets } from '@/foundation/sizing';
import { type CurrentAppointment } from '@/foundation/store';
import { TestsHomeDeliveryBanner } from '@/medical/laboratory';
import { markChatVisited } from '@/server/chat';
import { type ConsultantProfile } from '@/server/consultants';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ChatHeader } from '../header/ChatHeader';
import { ChatMessagesList } from '../list/ChatMessagesList';

import { ChatInput } from './ChatInput';
import { EncryptionScreen } from './EncryptionScreen';
import { KeyMissingNote } from './KeyMissingNote';
import { useVelmorAppointment } from './use-velmor-appointment';

interface ChatScreenComponentProps {
  consultant: Partial<ConsultantProfile> & { isLoading: boolean };
  appointment: CurrentAppointment;
}

/** The chat itself: header, messages, input, and the sheets over them. */
export function ChatScreenComponent({ consultant, appointment }: ChatScreenComponentProps) {
  const chat = useContext(ChatContext);
  const [showMediaModal, setShowMediaModal] = useState(false);
  const velmorAppointment = useVelmorAppointment(appointment.id);
  const { bottom } = useCustomInsets();
  const offsets = {
    translateYRateModal: useSharedValue(0),
    translateYImageModal: useSharedValue(0),
    translateYMediaModal: useSharedValue(0),
    translateYCaseStudyModal: useSharedValue(0),
    translateYPrescriptionModal: useSharedValue(0),
    translateYRateProgramModal: useSharedValue(0),
    translateYTreatmentPlanDetailsModal: useSharedValue(0),
  };

  const { _id } = appointment;
  useEffect(() => {
    // Nobody waits for this mark.
    markChatVisited(_id).catch(() => {});
  }, [_id]);

  const toggleImagesModal = (key: string) => {
    if (!chat.showImagesModal) void chat.getImages(key);
    chat.setShowImagesModal(!chat.showImagesModal);
  };
  const isBehindSheet =
    showMediaModal ||
    chat.showImagesModal ||
    chat.showRatingModal ||
    chat.showProgramRateModal ||
    chat.showCaseStudyModal ||
    Boolean(chat.prescriptionData ?? chat.medicalReportData);

  return (
    // A sheet that is still being fetched takes no room.
    <PlaceholderContext value={null}>
      <View {...hiddenFromRecordings} style={styles.screen}>
        <AppStatusBar translucent barStyle={isBehindSheet ? 'light-content' : 'dark-content'} />
        <View {...({ inert: chat.showPending } as object)} style={styles.screen}>
          <RecedingPage behind={Object.values(offsets)}>
            <AppScreenContainer bottomInsets={0}>
              <AboveKeyboard>
                <ChatHeader
                  consultant={consultant}
                  appointment={appointment}
                  setShowMediaModal={setShowMediaModal}
                  velmorAppointment={velmorAppointment}
                />
                <ChatMessagesList
                  toggleImagesModal={toggleImagesModal}
                  velmorAppointment={velmorAppointment}
                />
                {chat.chatLoading ? null : <TestsHomeDeliveryBanner />}
                <KeyMissingNote />
                <ChatInput appointment={appointment} />
              </AboveKeyboard>
              <VariantView variant={chat.chatLoading ? 'WhiteBase' : 'Gray03'} style={{ height: bottom }} />
            </AppScreenContainer>
          </RecedingPage>
        </View>
        <ChatModals {...offsets} showMediaModal={showMediaModal} setShowMediaModal={setShowMediaModal} />
        <AppointmentTransferringModal instantTransfer={Boolean(appointment.instantTransfer)} />
        <EncryptionScreen />
      </View>
    </PlaceholderContext>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
