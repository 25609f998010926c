import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { DocumentsScreen } from './DocumentsScreen';
import { PhotosScreen } from './PhotosScreen';
import { TabBar } from './TabBar';

interface MediaModalProps {
  state: SheetState;
  translateY: ReportHolder;
  /** Windows that open over this one. */
  children?: ReactNode;
}

/** The pictures and documents of the chat. */
export const MediaModal = ({ state, translateY, children }: MediaModalProps) => (
  <Sheet isTall state={state} title={strings.media} animatedValue={translateY}>
    <View {...hiddenFromRecordings} style={styles.whole}>
      <Tabs />
      {children}
    </View>
  </Sheet>
);

function Tabs() {
  const { imagesLoading, filesLoading } = useConversation();
  const [index, setIndex] = useState(0);
  if (imagesLoading || filesLoading) return <AppLoading />;
  return (
    <>
      <TabBar titles={[strings.photo, strings.document]} index={index} onChoose={setIndex} />
      <PageRow index={index} onSwipe={setIndex}>
        <Page isActive={index === 0}>
          <PhotosScreen />
        </Page>
        <Page isActive={index === 1}>
          <DocumentsScreen />
        </Page>
      </PageRow>
    </>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
