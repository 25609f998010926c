import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { type ColorName } from '@/foundation/theme';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { MediaBubble } from '../bubbles/BubbleFrame';
import { type MessageProps } from '../row/Message';
import { useVoiceNote, useVoicePlayer } from './VoicePlayerProvider';
import { VoiceTrack, PlayButton, MeterItems } from './VoiceTrack';

type Ink = { ink: ColorName; ground: ColorName; text: ColorName };

const looks = {
  mine: { ink: 'WhiteBase', ground: 'BlueBase', text: 'WhiteBase' },
  theirs: { ink: 'BlueBase', ground: 'Gray03', text: 'BlackBase' },
} satisfies Record<string, Ink>;

const isVoiceNote = (item?: ChatDisplayMessage | null) => item?.type === 'voice' && !item.deleted;

/** A voice note in the list. When it has been heard, the next one follows. */
export function VoiceComponent({ item, nextItem, samePrevSender, isFirst5Items }: MessageProps) {
  const player = useVoicePlayer();
  const note = useVoiceNote(player, item);
  const [held, setHeld] = useState<number>();
  // Many notes stand in a chat, and few but the newest are ever played.
  const [isLikely] = useState(isFirst5Items);
  const { rowKey, duration = 0, meteringValues: levels = [], message, isMine } = item;
  const { ink, ground, text } = looks[isMine ? 'mine' : 'theirs'];

  const goOn = useEffectEvent(() => {
    if (nextItem && isVoiceNote(nextItem)) player.play(nextItem);
  });
  useEffect(() => player.whenOver(rowKey, () => goOn()), [player, rowKey]);

  const place = held ?? note.position;
  return (
    <MediaBubble
      isWide
      item={item}
      samePrevSender={samePrevSender}
      footLabel={place ? getDurationLabel(Math.floor(place)) : item.durationLabel}
    >
      <View style={styles.player}>
        <PlayButton note={note} size={28} variant={ink} />
        {note.isOpen || isLikely ? (
          <>
            <VoiceTrack {...{ levels, duration, note, ink, ground }} onHold={setHeld} />
            <Speed ink={ink} />
          </>
        ) : (
          <PlainView style={styles.bars}>
            <MeterItems items={levels} variant={ink} />
          </PlainView>
        )}
      </View>
      {note.hasFailed ? (
        <AppText look="tiny" variant={text} role="alert" style={styles.below}>
          {strings.voiceNoteNotPlayed}
        </AppText>
      ) : null}
      {typeof message === 'string' && message ? (
        <View style={styles.below}>
          <VoiceText voiceText={message} variant={text} linkVariant={ink} />
        </View>
      ) : null}
    </MediaBubble>
  );
}

function Speed({ ink }: { ink: ColorName }) {
  const player = useVoicePlayer();
  const speed = useSyncExternalStore(player.watch, player.speed);
  return (
    <Touchable
      aria-label={`${strings.speedOfVoiceNote} ${speed}`}
      activeOpacity={0.7}
      hitSlop={8}
      onPress={player.changeSpeed}
      style={styles.above}
    >
      <VariantView borderVariant={ink} style={styles.speed}>
        <AppText look="badge" variant={ink} textAlign="center">
          {`${speed}×`}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

interface VoiceTextProps {
  voiceText: string;
  /** The colours of the text and of its link, which stand on a bubble. */
  variant?: ColorName;
  linkVariant?: ColorName;
}

/** The beginning of what a voice note says, with a way to all of it. */
function VoiceText({ voiceText, variant = 'BlackBase', linkVariant = 'BlueBase' }: VoiceTextProps) {
  const sheet = useSheet();
  return (
    <View style={styles.block}>
      <AppText look="tiny" variant={variant} numberOfLines={2}>
        {voiceText}
      </AppText>
      <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
        <AppText look="tiny" variant={linkVariant}>
          {strings.viewText}
        </AppText>
      </Touchable>
      <Sheet
        state={sheet}
        title={strings.textOfVoiceNote}
        action={<ActionButton btnText={strings.ok} onPress={() => sheet.close()} />}
      >
        <View {...hiddenFromRecordings}>
          <AppText look="text">{voiceText}</AppText>
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  player: {
    // Sound runs from the left in both languages.
    flexDirection: 'row',
    alignItems: 'center',
    gap: across.close,
    minHeight: height(46),
    paddingHorizontal: across.close,
  },
  bars: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: height(32),
  },
  above: { zIndex: 1 },
  speed: { width: width(36), paddingVertical: 2, borderWidth: 1, borderRadius: corner.round },
  below: { paddingHorizontal: across.close, paddingBottom: down.tight },
  block: { maxWidth: width(285) },
});
