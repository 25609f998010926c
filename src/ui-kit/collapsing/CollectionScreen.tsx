import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { defineContext } from '@/foundation/define-context';
import { height, isIpad, isIpadAir, isMiniIpad, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { type PagedListProps } from '@/ui-kit/lists/PagedList';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ScrollableContainer } from './ScrollableContainer';
import { ScrollingHeader, type ScrollingHeaderProps } from './ScrollingHeader';

/** What a frame sets on the list inside it. */
type FrameProps = Omit<PagedListProps<never>, 'pages' | 'renderItem' | 'keyExtractor' | 'ref'>;
type DrawList = (frame: FrameProps) => ReactNode;

interface CollectionScreenProps {
  title: string;
  /** From a paged accessor. Missing for a collection that is built into the app. */
  pages?: { refresh: () => Promise<void>; isPaused: boolean };
  children: DrawList;
}

/**
 * A collection of the patient's own, such as their invoices, under a large blue title. iPhones drag the list up over
 * the title.
 *
 *   <CollectionScreen title={…} pages={orders}>
 *     {(frame) => <PagedList {...frame} pages={orders} renderItem={…} />}
 *   </CollectionScreen>
 */
export function CollectionScreen({ title, pages, children }: CollectionScreenProps) {
  const { isBigScreen } = useIsBigScreen();
  const { isRefreshing, onRefresh } = useRefresh(async () => pages?.refresh());
  if (isIos && !isBigScreen) return <InPanel title={title}>{children}</InPanel>;
  return (
    <ScrollableContainer
      title={title}
      loading={isRefreshing && !pages?.isPaused}
      onRefetch={pages && onRefresh}
    >
      {children({ noRefresh: true })}
    </ScrollableContainer>
  );
}

const REST = height(isIpad ? 750 : 630);
/** The part of the screen above the raised panel: the bar with the back arrow. */
const BAR = height(56);
const TITLE_UP = height(isMiniIpad ? 40 : isIpadAir ? 45 : 56);

const [DrawListContext, useDrawList] = defineContext<DrawList>('CollectionScreen');

// The panel takes a component. If it were a new one at each drawing, the list would start again.
const PanelList: ScrollingHeaderProps['NonScrollComponent'] = ({ dragHandler }) =>
  useDrawList()({ ...dragHandler, style: styles.list });

/** The title moves up into the bar while the panel is dragged over it. */
function InPanel({ title, children }: { title: string; children: DrawList }) {
  const { top } = useCustomInsets();
  const { unifiedScreenHeight } = useIsBigScreen();
  const position = useSharedValue(0);
  const room = unifiedScreenHeight - top;
  return (
    <VariantView variant="darkBackgroundColor" style={[styles.screen, { paddingTop: top }]}>
      <AppStatusBar barStyle="light-content" />
      <WalletDetailsHeader
        headerTitle={title}
        animatedValue={position}
        inputRange={[REST, room - TITLE_UP]}
      />
      <DrawListContext value={children}>
        <ScrollingHeader
          animatedValue={position}
          dragRangeBottom={REST}
          dragRangeTop={room - BAR}
          NonScrollComponent={PanelList}
        />
      </DrawListContext>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  list: { width: '100%' },
});
