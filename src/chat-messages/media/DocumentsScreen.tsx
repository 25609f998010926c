import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { Row } from '@/ui-kit/view/Row';
import { documentsIcon } from '../icons';
import { EmptyComponent } from './EmptyComponent';
import { FileItem } from './FileItem';

export function DocumentsScreen() {
  const { files } = useConversation();
  if (!files.length) return <EmptyComponent icon={documentsIcon} text={strings.noDocuments} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
      <Row style={styles.cards}>
        {files.map((file) => (
          <FileItem key={file.key} item={file} />
        ))}
      </Row>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  cards: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: down.edge },
});
