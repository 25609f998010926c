import { useRef, useState, useEffect } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { across, corner, down, looks, tall } from '@/foundation/look';
import { noteRowGone } from '@/foundation/navigation/second-tap';
import { fontSize, height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { useCommunityUser, useTopics } from '@/server/community';
import { useSubcategories } from '@/server/consultants';
import { chevronDownIcon } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { closeIcon } from '@/ui-kit/icons/marks';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { PlusBadge } from '../profile/PlusBadge';
import { cutText, isText, LONGEST } from '../typed-text';
import { usePostDraft } from './use-post-draft';

/** Milliseconds until the page stands still. */
const STILL = 700;

const MOST_HASHTAGS = 2;

const hashtagOf = (name: string) => `#${name.replaceAll(' ', '_')}`;

interface InputPageProps {
  /** It is the page in view. */
  isFocused: boolean;
  onTopicPress: () => void;
}

/** The text, with its hashtags and its topic. */
export function InputPage({ isFocused, onTopicPress }: InputPageProps) {
  const [{ text, purpose, topic: topicId }, change] = usePostDraft();
  const { data: topics } = useTopics();
  const { bottom } = useCustomInsets();
  const colors = useColors();
  const field = useRef<TextInput>(null);
  const look = useFieldLook(undefined, { value: text });
  const topic = topics?.find(({ _id }) => _id === topicId);
  const placeholder = purpose ? strings[purpose] : strings.writePost;

  useAfter(isFocused ? STILL : undefined, () => field.current?.focus());
  useEffect(() => {
    if (!isFocused) Keyboard.dismiss();
  }, [isFocused]);

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Author />
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <TextInput
          ref={field}
          {...hiddenFromRecordings}
          {...{ dir: look.dir }}
          multiline
          // An iPhone scrolls the page to what is written only if the field itself can't scroll.
          scrollEnabled={false}
          value={text}
          onChangeText={(next) => {
            const short = cutText(next);
            if (isText(short)) change({ text: short });
          }}
          placeholder={placeholder}
          placeholderTextColor={colors.fontGrey}
          accessibilityLabel={placeholder}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          keyboardAppearance="light"
          style={[look.style, styles.field, { color: colors.BlackBase }]}
        />
        <Hashtags />
      </ScrollView>
      <Row alignItems="center" justifyContent="space-between" borderVariant="Gray03" style={styles.footer}>
        <AppText look="note" variant="Black02">{`${text.length}/${LONGEST}`}</AppText>
        <Touchable
          hitSlop={24}
          onPress={() => {
            Keyboard.dismiss();
            onTopicPress();
          }}
        >
          <Row alignItems="center" variant="Blue03" style={styles.chip}>
            {topic ? <AppText look="note">{topic.icon}</AppText> : null}
            <AppText look="note" strong variant="BlueBase">
              {topic ? localText(topic.name) : strings.selectTopic}
            </AppText>
            <AppIcon icon={chevronDownIcon} size={16} />
          </Row>
        </Touchable>
      </Row>
    </View>
  );
}

/** As whom one writes: what the server has, since a name in the store may not have been saved. */
function Author() {
  const { data: member } = useCommunityUser();
  return (
    <Row alignItems="center" style={styles.author} {...hiddenFromRecordings}>
      <VariantView variant="Support-1/02" style={styles.face}>
        <AppText look="subject">{member?.icon}</AppText>
      </VariantView>
      <AppText look="text" strong numberOfLines={1} style={styles.name}>
        {member?.name}
      </AppText>
      <PlusBadge />
    </Row>
  );
}

function Hashtags() {
  const [{ hashtags }, change] = usePostDraft();
  const { data: subcategories } = useSubcategories();
  const [isOpen, setIsOpen] = useState(false);
  const nameOf = (id: string) => hashtagOf(localText(subcategories?.find(({ _id }) => _id === id)?.name));

  const choose = (id: string) => {
    if (hashtags.includes(id) || hashtags.length >= MOST_HASHTAGS) return;
    const next = [...hashtags, id];
    change({ hashtags: next });
    if (next.length === MOST_HASHTAGS) setIsOpen(false);
  };
  return (
    <>
      <Row style={styles.hashtags}>
        {hashtags.map((id) => (
          <Touchable
            key={id}
            aria-label={`${nameOf(id)}, ${strings.removeHashtag}`}
            hitSlop={6}
            onPress={() => {
              noteRowGone();
              change({ hashtags: hashtags.filter((one) => one !== id) });
            }}
          >
            <Row alignItems="center" variant="Blue03" style={styles.chip}>
              <AppIcon icon={closeIcon} size={10} variant="BlueBase" variantType="stroke" />
              <AppText look="note" variant="BlueBase">
                {nameOf(id)}
              </AppText>
            </Row>
          </Touchable>
        ))}
        {hashtags.length ? null : (
          <Touchable aria-expanded={isOpen} hitSlop={12} onPress={() => setIsOpen(true)}>
            <AppText look="text" variant="BlueBase">
              {strings.addHashtag}
            </AppText>
          </Touchable>
        )}
      </Row>
      {isOpen && subcategories ? (
        <VariantView borderVariant="Gray03" style={styles.panel}>
          <Row justifyContent="flex-end">
            <AppPressableIcon
              icon={closeIcon}
              size={12}
              touchableProps={{ 'aria-label': strings.closeHashtags }}
              onPress={() => setIsOpen(false)}
            />
          </Row>
          <Row style={styles.choices}>
            {subcategories.map(({ _id, name }) => {
              const isChosen = hashtags.includes(_id);
              return (
                <Touchable
                  key={_id}
                  accessibilityRole="checkbox"
                  aria-checked={isChosen}
                  hitSlop={6}
                  onPress={() => choose(_id)}
                >
                  <Row alignItems="center" variant={isChosen ? 'Blue03' : 'Gray02'} style={styles.chip}>
                    <AppText look="note" strong={isChosen} variant={isChosen ? 'BlueBase' : 'Black02'}>
                      {hashtagOf(localText(name))}
                    </AppText>
                  </Row>
                </Touchable>
              );
            })}
          </Row>
        </VariantView>
      ) : null}
    </>
  );
}

const side = width(40);

const styles = StyleSheet.create({
  page: { flex: 1 },
  author: { gap: across.close, paddingBottom: down.close },
  face: { width: side, height: side, borderRadius: side / 2, alignItems: 'center', justifyContent: 'center' },
  name: { flexShrink: 1 },
  field: {
    minHeight: height(96),
    paddingVertical: down.close,
    paddingHorizontal: 0,
    fontSize: fontSize(looks.text.size),
    lineHeight: Math.round(1.5 * fontSize(looks.text.size)),
    textAlignVertical: 'top',
    // The browser's own: the field grows with the text.
    fieldSizing: 'content',
    outlineStyle: 'none',
  } as unknown as TextStyle,
  hashtags: { flexWrap: 'wrap', gap: across.close, paddingVertical: down.close },
  panel: { gap: down.close, paddingVertical: down.near, borderTopWidth: 1 },
  choices: { flexWrap: 'wrap', gap: across.close },
  chip: {
    minHeight: tall.chip,
    gap: across.tight,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
  footer: { minHeight: tall.row, borderTopWidth: 1 },
});
