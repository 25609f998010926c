import { StyleSheet, View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type CommunityPost, pickReaction } from '@/server/community';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { SheetPart } from '@/ui-kit/states/SheetPart';

const EmojiPicker = lazy(() => import('../emojis/EmojiPicker'), <AppLoading />);

/** All emojis, to react with one that the post doesn't have yet. */
export function EmojiesModal({ state }: { state: ReturnType<typeof useSheet<CommunityPost>> }) {
  if (!state.visible) return null;
  return (
    <SheetPart state={state}>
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
    </SheetPart>
  );
}

const styles = StyleSheet.create({ picker: { flex: 1, paddingHorizontal: across.edge } });
