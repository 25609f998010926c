import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { photosIcon } from '../icons';
import { EmptyComponent } from './EmptyComponent';
import { MediaImage } from './MediaImage';
import { byMonth } from './months';

export function PhotosScreen() {
  const { images, setInitialScrollIndex, setShowImagesModal } = useConversation();
  if (!images.length) return <EmptyComponent icon={photosIcon} text={strings.noPhotos} />;
  const open = (key: string) => {
    setInitialScrollIndex(images.findIndex((image) => image.key === key));
    setShowImagesModal(true);
  };
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
      {byMonth(images).map(({ key, title, images: ofMonth }) => (
        <View key={key} style={styles.month}>
          <AppText accessibilityRole="header" look="text" strong variant="GrayBase">
            {title}
          </AppText>
          <Row style={styles.pictures}>
            {ofMonth.map((image) => (
              <MediaImage key={image.key} item={image} onOpen={open} />
            ))}
          </Row>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  contents: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.edge },
  month: { gap: down.edge },
  pictures: { flexWrap: 'wrap', justifyContent: 'flex-start', borderRadius: corner.box, ...clipped },
});
