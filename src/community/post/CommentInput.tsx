import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { notePatient, within } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { across, corner, down, looks } from '@/foundation/look';
import { fontSize, height, width } from '@/foundation/sizing';
import { useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { sendIcon } from '@/chat-messages/icons';
import { isPhoneApp } from '@/platform/device';
import { onceCorrected } from '@/platform/keyboard';
import {
  changePosts,
  type CommunityComment,
  refreshPost,
  useCreateComment,
  useCreateReply,
} from '@/server/community';
import { isGone, isUncertain } from '@/server/failures';
import { queryClient } from '@/server/query';
import { useDraft } from '@/shared/drafts';
import { failureTeller } from '@/shared/tell-failure';
import { pageWidth } from '@/shared/page-width';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useFieldLook } from '@/ui-kit/inputs/field-look';
import { goesWithField, keepsFocus } from '@/ui-kit/inputs/goes-with-field';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useCommunityPostDetailsContext } from '../contexts';
import { authorName } from '../feed/Author';
import { useMemberStep } from '../member-step';
import { isText, LONGEST } from '../typed-text';

const nothing = { text: '' };

/** Milliseconds. */
const PATIENCE = 3000;

/** Where the patient comments on the post, or answers a comment. What was begun waits until it is sent. */
export function CommentInput({ focusInput }: { focusInput: boolean }) {
  const { post, target, setTarget, setJustSent, displayNoInternetModal, showProblem } =
    useCommunityPostDetailsContext();
  const [draft, changeDraft, currentDraft] = useDraft(`comment ${post._id}`, nothing);
  const { mutateAsync: comment } = useCreateComment();
  const { mutateAsync: reply } = useCreateReply();
  const sending = `comment ${post._id}`;
  const isSending = useLocked(sending);
  const field = useRef<TextInput>(null);
  const colors = useColors();
  const look = useFieldLook(undefined, { value: draft.text });
  const written = draft.text.trim();
  const reportHeight = useReportedHeight('commentFootHeight');

  useEffect(() => {
    if (focusInput) field.current?.focus();
  }, [focusInput]);
  useEffect(() => {
    if (target) field.current?.focus();
  }, [target]);

  const publish = async (text: string, answered: CommunityComment | undefined) => {
    const isSamePatient = notePatient();
    const fail = failureTeller(strings.commentNotSent, showProblem);
    const readReplies = () =>
      answered && void queryClient.invalidateQueries({ queryKey: ['comment-replies', answered._id] });
    try {
      if (answered) await reply({ text, post: post._id, comment: answered._id });
      else await comment({ text, post: post._id });
    } catch (failure) {
      setTarget(undefined);
      if (isGone(failure)) {
        // A post that was deleted meanwhile says so itself, and its page goes. Without a connection it never does.
        await within(PATIENCE, refreshPost(post._id)).catch(() => {});
        return showProblem(answered ? strings.commentNotAvailable : strings.postNotAvailable);
      }
      if (isUncertain(failure)) {
        // It may stand there, so the patient can look before sending it again.
        void refreshPost(post._id);
        readReplies();
      }
      return fail(failure);
    }
    if (!isSamePatient()) return;
    changeDraft(nothing);
    setTarget(undefined);
    if (!answered) {
      changePosts(
        ({ _id }) => _id === post._id,
        (one) => ({ ...one, commentsCount: one.commentsCount + 1 }),
      );
    }
    void queryClient.invalidateQueries({ queryKey: ['post-comments', post._id] });
    readReplies();
    setJustSent({ text, commentId: answered?._id });
  };

  const send = useMemberStep((answered: CommunityComment | undefined) => {
    const text = currentDraft().text.trim();
    if (!text || displayNoInternetModal()) return;
    void locked(sending, () => publish(text, answered));
  });

  return (
    <View
      onLayout={reportHeight}
      style={[styles.bar, { backgroundColor: colors.WhiteBase, borderColor: colors.Gray03 }]}
    >
      <View style={styles.contents}>
        {target ? (
          <AppText look="tiny" variant="Black02" numberOfLines={1} {...hiddenFromRecordings}>
            {`${strings.answering} ${authorName(target)}`}
          </AppText>
        ) : null}
        <Row alignItems="flex-end" style={styles.row}>
          <TextInput
            ref={field}
            {...hiddenFromRecordings}
            // Phones would show no more than these lines; a browser begins with two without them.
            {...{ dir: look.dir, rows: isPhoneApp ? undefined : 1 }}
            multiline
            value={draft.text}
            editable={!isSending}
            onChangeText={(text) => {
              if (text.length <= LONGEST && isText(text)) changeDraft({ text });
            }}
            onBlur={(event) => {
              if (!goesWithField(event)) setTarget(undefined);
            }}
            placeholder={target ? strings.writeReply : strings.writeComment}
            placeholderTextColor={colors.fontGrey}
            accessibilityLabel={target ? strings.writeReply : strings.writeComment}
            allowFontScaling={false}
            underlineColorAndroid="transparent"
            keyboardAppearance="light"
            style={[
              look.style,
              styles.field,
              isPhoneApp && !draft.text && styles.empty,
              { color: colors.BlackBase, backgroundColor: colors.Gray02, outlineColor: colors.BlueBase },
            ]}
          />
          <View {...keepsFocus}>
            <Touchable
              aria-label={strings.send}
              aria-busy={isSending}
              activeOpacity={0.7}
              hitSlop={8}
              disabled={!written || isSending}
              onPress={() => {
                const answered = target;
                Keyboard.dismiss();
                onceCorrected(() => send(answered));
              }}
            >
              <Row
                alignItems="center"
                justifyContent="center"
                variant={written ? 'BlueBase' : 'GrayBase'}
                style={styles.send}
              >
                {isSending ? <AppSpinner size={18} color="white" /> : <AppIcon icon={sendIcon} size={20} />}
              </Row>
            </Touchable>
          </View>
        </Row>
      </View>
    </View>
  );
}

const side = width(32);
const lineHeight = Math.round(1.5 * fontSize(looks.text.size));

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  contents: { ...pageWidth, gap: down.tight, paddingHorizontal: across.edge, paddingVertical: down.close },
  row: { gap: across.near },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: height(40),
    maxHeight: height(111),
    paddingVertical: down.close,
    paddingHorizontal: across.near,
    borderRadius: corner.sheet,
    fontSize: fontSize(looks.text.size),
    lineHeight,
    textAlignVertical: 'center',
    // The browser's own: the field grows with the text.
    fieldSizing: 'content',
  } as unknown as TextStyle,
  // A phone measures an emptied field by the text that was sent, and would leave it as high.
  empty: { maxHeight: lineHeight + 2 * down.close },
  send: { width: side, height: side, marginBottom: down.tight, borderRadius: corner.round },
});
