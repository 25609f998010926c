import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { type RecordingReport } from '@/platform/audio';
import { useKeepAwake } from '@/platform/keep-awake';
import { useConversation } from '@/shared/conversation/conversation';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { sendIcon, stopIcon, trashIcon } from '../icons';
import { type ChatInputType } from '../MessageInput';
import { type VoiceRecording } from './kept-recordings';
import { useRecorder } from './use-recorder';
import { useOwnVoicePlayer, useVoiceNote } from './VoicePlayerProvider';
import { VoiceTrack, PlayButton, MeterItem } from './VoiceTrack';

interface ChatVoiceInputProps {
  /** Goes back to the text once the note is sent or thrown away. */
  setType: (type: ChatInputType) => void;
}

/** Records a voice note, lets the patient listen to it, and sends it. */
export function ChatVoiceInput({ setType }: ChatVoiceInputProps) {
  const { chatId, sendVoiceMessage, setShowErrorModalMessage } = useConversation();
  const close = () => setType('text');
  const { reports, recorded, stop, take, throwAway } = useRecorder(chatId, () => {
    setShowErrorModalMessage(strings.nothingRecorded);
    close();
  });
  const send = async () => {
    const recording = await take();
    if (!recording) return;
    void sendVoiceMessage(recording.file, recording.seconds, recording.levels);
    close();
  };

  const colors = useColors();
  const controls = useRef<View>(null);
  // The button that was pressed to come here is gone.
  useEffect(() => focusWithin(controls.current), []);
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={{ backgroundColor: colors.Gray03 }}>
      <VariantView style={styles.bar}>
        <VariantView variant="WhiteBase" style={styles.pill}>
          {recorded ? <Preview {...recorded} /> : <LiveMeter reports={reports} />}
        </VariantView>
        <Row ref={controls} collapsable={false} alignItems="center" justifyContent="space-between">
          <AppPressableIcon
            icon={trashIcon}
            onPress={() => {
              throwAway();
              close();
            }}
            touchableOpacity
            touchableProps={{ 'aria-label': strings.throwAway, activeOpacity: 0.6 }}
          />
          {recorded ? (
            <Spacer width={24} />
          ) : (
            <AppPressableIcon
              icon={stopIcon}
              onPress={() => void stop()}
              touchableOpacity
              touchableProps={{ 'aria-label': strings.stopRecording, activeOpacity: 0.6 }}
            />
          )}
          <Touchable aria-label={strings.send} activeOpacity={0.7} hitSlop={8} onPress={() => void send()}>
            <VariantView variant="BlueBase" style={styles.send}>
              <AppIcon icon={sendIcon} size={20} />
            </VariantView>
          </Touchable>
        </Row>
      </VariantView>
    </Animated.View>
  );
}

const Clock = ({ seconds }: { seconds: number }) => (
  <AppText look="text" variant="BlueBase" textAlign="center" style={styles.clock}>
    {getDurationLabel(Math.floor(seconds))}
  </AppText>
);

function LiveMeter({ reports }: { reports: RecordingReport[] }) {
  // A phone that goes to sleep by itself would end the recording.
  useKeepAwake();
  return (
    <>
      <VariantView style={styles.live}>
        {reports.map(({ position, level }) => (
          <MeterItem key={position} item={level} style={styles.liveBar} />
        ))}
      </VariantView>
      <Clock seconds={reports.at(-1)?.position ?? 0} />
    </>
  );
}

function Preview({ file, seconds, levels }: VoiceRecording) {
  const player = useOwnVoicePlayer();
  const note = useVoiceNote(player, { rowKey: file.uri, uri: file.uri, duration: file.duration });
  const [held, setHeld] = useState<number>();
  const isUntouched = held === undefined && !note.position && !note.isPlaying;
  return (
    <>
      <PlayButton note={note} size={28} />
      <VoiceTrack
        levels={levels}
        duration={file.duration}
        note={note}
        ink="BlueBase"
        ground="Blue03"
        onHold={setHeld}
      />
      <Clock seconds={isUntouched ? seconds : (held ?? note.position)} />
    </>
  );
}

const side = height(32);

const styles = StyleSheet.create({
  bar: { ...phoneWidth, gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  pill: {
    // Sound runs from the left in both languages.
    flexDirection: 'row',
    alignItems: 'center',
    gap: across.close,
    height: height(40),
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  live: { flex: 1, flexDirection: 'row', alignItems: 'center', height: '100%', ...clipped },
  liveBar: { marginHorizontal: width(2) },
  clock: { minWidth: width(44), fontVariant: ['tabular-nums'] },
  send: {
    width: side,
    height: side,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
