import { type ComponentType, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';

interface QuestionPagesProps<Item> {
  pages: readonly Item[];
  idOf: (page: Item) => string;
  /** The place of the page in view. */
  index: number;
  /** Called by the back key, to show the page before. If missing, the key is left to the screen. */
  onBack?: () => void;
  /** Replaces `PageContainer` for pages with their own layout. It has to hide them from recordings itself. */
  Container?: ComponentType<{ children: ReactNode }>;
  children: (page: Item) => ReactNode;
}

/** The pages of a questionnaire. Only the one in view and its neighbours are drawn. */
export function QuestionPages<Item>(props: QuestionPagesProps<Item>) {
  const { pages, idOf, index, onBack, Container = PageContainer, children } = props;
  return (
    <>
      {onBack ? Array.from({ length: index }, (_, at) => <PassedPage key={at} onBack={onBack} />) : null}
      <PageRow index={index}>
        {pages.map((page, at) => (
          <Page key={idOf(page)} takesFocus isActive={at === index}>
            {Math.abs(at - index) > 1 ? null : <Container>{children(page)}</Container>}
          </Page>
        ))}
      </PageRow>
    </>
  );
}

/** One step back for each page. If all shared one, a few quick presses would leave the app in a browser. */
function PassedPage({ onBack }: { onBack: () => void }) {
  useBackKey(true, onBack);
  return null;
}

/** The contents of one page, hidden from recordings. */
export const PageContainer = ({ children }: { children: ReactNode }) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.page}
  >
    <View {...hiddenFromRecordings} style={styles.contents}>
      {children}
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    paddingHorizontal: across.edge,
    paddingTop: down.apart,
    // The card of a running session lies over the end of a page, and must cover nothing.
    paddingBottom: height(96),
  },
  contents: { flexGrow: 1, gap: down.apart },
});
