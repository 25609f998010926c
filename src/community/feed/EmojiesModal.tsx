import { StyleSheet, View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type CommunityPost, pickReaction } from '@/server/community';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';

const EmojiPicker = lazy(() => import('../emojis/EmojiPicker'));

/** All emojis, to react with one that the post doesn't have yet. */
export function EmojiesModal({ state }: { state: SheetState<CommunityPost> }) {
  return (
    <Sheet isTall state={state} title={strings.addReaction}>
      {(post) => (
        <View style={styles.picker}>
          <EmojiPicker
            onPick={(emoji) => {
              pickReaction(post, emoji);
              state.onClose();
            }}
          />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ picker: { flex: 1, paddingHorizontal: across.edge } });
