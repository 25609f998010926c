import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { across, corner, down, tall } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ProgramCardItem } from '@/server/programs';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { SmallConsultantCard } from '@/shared/consultant-card/SmallConsultantCard';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { Amount } from '@/shared/price/Amount';
import { mileStonesSVG } from '@/shared/program-card/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface CardProps<Item> {
  item: Item;
  /** Closes the sheet in which the card stands, and then does what was given. */
  onClose: (afterwards: () => void) => void;
}

export function RecommendedConsultantCard({ item, onClose }: CardProps<ConsultantCardItem>) {
  const problem = useSheet();
  const { isOpening, open } = useOpenProfile({
    consultantId: item._id,
    setShowErrorModal: () => problem.open(),
  });
  const press = () => {
    report(consultantEvents.cardPressed, { ...item, price: item.cost });
    void open(() => onClose(() => navigate('consultant-profile', { id: item._id })));
  };
  return (
    <>
      <SmallConsultantCard withPrice item={item} isBusy={isOpening} onPress={press} />
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </>
  );
}

export function RecommendedProgramCard({ item, onClose }: CardProps<ProgramCardItem>) {
  const { _id, name, image, blurhash, mileStonesLabel, program } = item;
  const open = () => {
    report(moodEvents.programPressed, { name });
    onClose(() => navigate('program-details', { programId: _id }));
  };
  return (
    <Touchable activeOpacity={0.8} onPress={open}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.program}>
        <ImageWithBlurhash
          imageUri={image ?? undefined}
          blurhash={blurhash}
          resizeMode="cover"
          imageStyle={styles.picture}
        />
        <VariantView borderVariant="Gray02" style={styles.line}>
          <Row justifyContent="space-between" style={styles.names}>
            <AppText look="body" numberOfLines={2} style={styles.name}>
              {name}
            </AppText>
            <Amount>{program.price}</Amount>
          </Row>
        </VariantView>
        <Row alignItems="center" justifyContent="space-between" style={styles.foot}>
          <Row alignItems="center" style={styles.stages}>
            {mileStonesLabel ? <AppIcon icon={mileStonesSVG} size={24} /> : null}
            <AppText look="note" variant="Black02">
              {mileStonesLabel}
            </AppText>
          </Row>
          <VariantView variant="BlueBase" style={styles.pill}>
            <AppText look="note" strong variant="WhiteBase">
              {strings.joinNow}
            </AppText>
          </VariantView>
        </Row>
      </VariantView>
    </Touchable>
  );
}

const Block = (size: { width: number; height: number }) => (
  <AppShimmerPlaceholder {...size} style={styles.block} />
);

export const LoadingRecommendedConsultantCard = () => (
  <VariantView borderVariant="Gray03" style={styles.consultant}>
    <Row alignItems="center" style={styles.names}>
      <AppShimmerPlaceholder width={FACE} height={FACE} style={styles.face} />
      <View style={styles.lines}>
        <Block width={width(140)} height={height(18)} />
        <Block width={width(90)} height={height(16)} />
      </View>
    </Row>
  </VariantView>
);

export const LoadingRecommendedProgramCard = () => (
  <VariantView borderVariant="Gray03" style={styles.program}>
    <AppShimmerPlaceholder height={PICTURE} />
    <Row justifyContent="space-between" style={styles.names}>
      <Block width={width(155)} height={height(48)} />
      <Block width={width(58)} height={height(24)} />
    </Row>
    <Row alignItems="center" justifyContent="space-between" style={styles.foot}>
      <Block width={width(70)} height={height(18)} />
      <Block width={width(89)} height={tall.chip} />
    </Row>
  </VariantView>
);

const FACE = width(56);
const PICTURE = height(140);

const styles = StyleSheet.create({
  consultant: { width: width(332), borderWidth: 1, borderRadius: corner.box },
  face: { borderRadius: FACE / 2 },
  lines: { gap: down.close },
  block: { borderRadius: corner.field },
  program: { width: width(332), borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  picture: { height: PICTURE },
  line: { borderBottomWidth: 1 },
  names: { gap: across.near, padding: across.edge },
  name: { flex: 1 },
  foot: { padding: across.edge },
  stages: { gap: across.close },
  pill: {
    minHeight: tall.chip,
    paddingHorizontal: across.edge,
    justifyContent: 'center',
    borderRadius: corner.round,
  },
});
