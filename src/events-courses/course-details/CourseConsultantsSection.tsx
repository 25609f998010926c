import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type CourseAuthor } from '@/server/courses';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { usePageWidth } from '@/shared/page-width';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Who has made the course. */
export function CourseConsultantsSection({ consultants }: { consultants: readonly CourseAuthor[] }) {
  const problem = useSheet();
  if (!consultants.length) return null;
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" look="body" strong style={styles.heading}>
        {strings.createdBy}
      </AppText>
      <SidewaysRow contentContainerStyle={styles.cards}>
        {consultants.map((item, at) => (
          <ConsultantCard
            key={item._id ?? at}
            item={item}
            isAlone={consultants.length === 1}
            showError={() => problem.open()}
          />
        ))}
      </SidewaysRow>
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </View>
  );
}

interface ConsultantCardProps {
  item: CourseAuthor;
  /** As wide as the page. */
  isAlone: boolean;
  showError: () => void;
}

function ConsultantCard({ item, isAlone, showError }: ConsultantCardProps) {
  const { _id, imageUrl, imageBlurHash, name, position } = item;
  const { contents } = usePageWidth();
  const { isOpening, open } = useOpenProfile({
    consultantId: _id ?? '',
    setShowErrorModal: (show) => show && showError(),
  });
  const card = (
    <Row
      alignItems="center"
      borderVariant="Gray03"
      style={[styles.card, { minWidth: isAlone ? contents - 2 * across.edge : width(196) }]}
    >
      {imageUrl ? (
        <ImageWithBlurhash
          imageUri={imageUrl}
          blurhash={imageBlurHash}
          resizeMode="cover"
          imageStyle={styles.face}
        />
      ) : null}
      <View style={styles.texts}>
        <AppText look="text" strong numberOfLines={2}>
          {name}
        </AppText>
        <AppText look="note" variant="Black02" numberOfLines={2}>
          {position}
        </AppText>
      </View>
      {isOpening ? <AppSpinner size={24} /> : null}
    </Row>
  );
  // Not everybody who makes courses works here.
  if (!_id) return card;
  return (
    <Touchable activeOpacity={0.7} onPress={() => void open()}>
      {card}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: down.far, gap: down.edge },
  heading: { paddingHorizontal: across.edge },
  cards: { paddingHorizontal: across.edge, gap: across.edge },
  card: { padding: across.near, gap: across.near, borderWidth: 1, borderRadius: corner.box },
  face: { width: width(48), height: width(48), borderRadius: width(24) },
  texts: { flexShrink: 1, gap: 2, maxWidth: width(220) },
});
