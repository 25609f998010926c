import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { AppListV2 } from '@/ui-kit/lists/AppListV2';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type Emoji, type EmojiGroup, emojisOf, findEmojis } from './find-emojis';

interface EmojiPickerProps {
  onPick: (emoji: string) => void;
  /** Faces only, without a search, titles or the emojis that were picked last: for an avatar. */
  onlyFaces?: boolean;
  /** The one that is chosen. */
  selected?: string;
}

const GROUPS: [EmojiGroup, sign: string][] = [
  ['smileys_emotion', '🙂'],
  ['people_body', '👋'],
  ['food_drink', '🍏'],
  ['travel_places', '🚗'],
  ['activities', '⚽'],
  ['objects', '💡'],
  ['symbols', '❤️'],
];
const ALL = GROUPS.map(([group]) => group);
const COLUMNS = 7;
/** How many of the emojis that were picked last are kept. */
const RECENT = 2 * COLUMNS;
/** They belong to the patient and go with the sign-out. */
const RECENT_KEY = '@recentEmojis';

/** All lines are equally high, so that the list can jump to a group that isn't drawn yet. */
const LINE = Math.max(TOUCH, fontSize(36) * 1.4);

type Line = { group?: EmojiGroup | 'recent'; emojis?: Emoji[] };

const linesOf = (emojis: Emoji[]): Line[] =>
  Array.from({ length: Math.ceil(emojis.length / COLUMNS) }, (_, at) => ({
    emojis: emojis.slice(at * COLUMNS, (at + 1) * COLUMNS),
  }));

function recentEmojis(): Emoji[] {
  const known = new Map(ALL.flatMap(emojisOf).map((one) => [one.emoji, one]));
  const kept = (storage.getString(RECENT_KEY) ?? '').split(' ');
  return kept.flatMap((emoji) => known.get(emoji) ?? []);
}

function remember(emoji: string) {
  const others = (storage.getString(RECENT_KEY) ?? '').split(' ').filter((one) => one && one !== emoji);
  storage.set(RECENT_KEY, [emoji, ...others].slice(0, RECENT).join(' '));
}

function allLines(): Line[] {
  const recent = recentEmojis();
  return [
    ...(recent.length ? [{ group: 'recent' as const }, ...linesOf(recent)] : []),
    ...ALL.flatMap((group) => [{ group }, ...linesOf(emojisOf(group))]),
  ];
}

/** All emojis that the community offers. It scrolls by itself; load it with `lazy`, its words weigh something. */
export default function EmojiPicker({ onPick, onlyFaces = false, selected }: EmojiPickerProps) {
  const [search, setSearch] = useState('');
  const [everything] = useState(() => (onlyFaces ? linesOf(emojisOf('smileys_emotion')) : allLines()));
  const list = useRef<ListHandle>(null);
  const lines = search ? linesOf(findEmojis(search, ALL)) : everything;
  const pick = (emoji: string) => {
    if (!onlyFaces) remember(emoji);
    onPick(emoji);
  };
  const jumpTo = (group: EmojiGroup) =>
    list.current?.scrollToIndex({
      index: everything.findIndex((line) => line.group === group),
      animated: false,
    });
  return (
    <View style={styles.picker}>
      {onlyFaces ? null : (
        <>
          <SearchField placeholder={strings.search} onSearch={setSearch} />
          {search ? null : <GroupBar onChoose={jumpTo} />}
        </>
      )}
      <AppListV2
        ref={list}
        data={lines}
        renderItem={({ item }) => <PickerLine line={item} selected={selected} onPick={pick} />}
        getItemLayout={(_data, index) => ({ length: LINE, offset: LINE * index, index })}
        ListEmptyComponent={<ListNote icon={emptyIcon} title={strings.noResult} />}
        style={styles.list}
      />
    </View>
  );
}

function GroupBar({ onChoose }: { onChoose: (group: EmojiGroup) => void }) {
  return (
    <Row justifyContent="space-between" style={styles.bar}>
      {GROUPS.map(([group, sign]) => (
        <Touchable
          key={group}
          accessibilityRole="button"
          accessibilityLabel={strings.emojiGroups[group]}
          onPress={() => onChoose(group)}
          style={styles.sign}
        >
          <AppText look="subject">{sign}</AppText>
        </Touchable>
      ))}
    </Row>
  );
}

interface PickerLineProps {
  line: Line;
  selected?: string;
  onPick: (emoji: string) => void;
}

function PickerLine({ line: { group, emojis }, selected, onPick }: PickerLineProps) {
  const rtl = useRtl();
  const { Blue03 } = useColors();
  if (group) {
    return (
      <View style={[styles.line, styles.title]}>
        <AppText accessibilityRole="header" look="note" strong>
          {strings.emojiGroups[group]}
        </AppText>
      </View>
    );
  }
  return (
    <View style={[styles.line, { flexDirection: rtl ? 'row-reverse' : 'row' }]}>
      {emojis?.map((one) => (
        <Touchable
          key={one.emoji}
          accessibilityRole="button"
          // Screen readers know what an emoji is called. Its words here are for the search, and there are dozens.
          accessibilityState={{ selected: one.emoji === selected }}
          onPress={() => onPick(one.emoji)}
          style={[styles.cell, one.emoji === selected && { backgroundColor: Blue03 }]}
        >
          <AppText style={styles.emoji}>{one.emoji}</AppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, gap: down.close },
  list: { flex: 1 },
  bar: { paddingHorizontal: across.tight },
  sign: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
  line: { height: LINE },
  title: { justifyContent: 'flex-end', paddingBottom: down.tight },
  cell: {
    width: `${100 / COLUMNS}%`,
    height: LINE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  emoji: { fontSize: 32, lineHeight: fontSize(32) * 1.3 },
});
