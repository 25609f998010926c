import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useConsultantProfileEvent } from '@/server/events';
import { useConsultantProfilePrograms } from '@/server/programs';
import { tabOrderOf } from '@/shared/event-card/tab-order';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useConsultantProfileContext } from '../profile/ConsultantProfileHOC';
import { type ContentCardItem, eventContent, programContent } from './content-items';

/** The consultant's programs on the profile. */
export function ConsultantProfileProgramsListHOC({ consultantId }: { consultantId: string }) {
  const { consultant } = useConsultantProfileContext();
  const { familyMember } = useRouteParams<'consultant-profile'>();
  const { data, isLoading, isError } = useConsultantProfilePrograms({ consultantId });
  return (
    <ContentList
      title={strings.programs}
      data={data?.map(programContent)}
      loading={isLoading && !isError}
      onPress={({ id }) => navigate('program-details', { programId: id, familyMember })}
      seeMoreAction={() =>
        navigate('consultant-programs', {
          consultantId,
          consultantName: localText(consultant?.nameV2),
          noProgramSubscription: true,
          familyMember,
        })
      }
    />
  );
}

/** The consultant's events on the profile. */
export function ConsultantProfileEventsListHOC({ consultantId }: { consultantId: string }) {
  const { consultant } = useConsultantProfileContext();
  const { data = [], isLoading, isError } = useConsultantProfileEvent({ consultantId });
  return (
    <ContentList
      title={strings.events}
      data={data.map(eventContent)}
      loading={isLoading && !isError}
      onPress={(_item, at) => {
        const event = data[at]!;
        navigate('mettingdetails', { eventItem: event, eventType: tabOrderOf(event) });
      }}
      seeMoreAction={() =>
        navigate('consultant-events', { consultantId, consultantName: localText(consultant?.nameV2) })
      }
    />
  );
}

interface ContentListProps {
  title: string;
  /** Missing until the first page is there. */
  data: ContentCardItem[] | undefined;
  loading: boolean;
  onPress: (item: ContentCardItem, index: number) => void;
  /** Opens the whole list. */
  seeMoreAction: () => void;
}

/** How many the profile shows, with a way to the others. */
const SHOWN = 3;

/** A titled row of picture cards. Nothing at all where the consultant has none. */
function ContentList({ title, data = [], loading, onPress, seeMoreAction }: ContentListProps) {
  if (!loading && !data.length) return null;
  return (
    <View style={styles.section}>
      <ConsultantProgramTitleWithShimmer title={title} isLoading={loading} />
      <View style={styles.wide}>
        <SidewaysRow contentContainerStyle={styles.cards}>
          {data.slice(0, SHOWN).map((item, at) => (
            <ContentCard key={item.id} item={item} onPress={() => onPress(item, at)} />
          ))}
          {loading ? Array.from({ length: SHOWN }, (_, at) => <ConsultantProgramShimmer key={at} />) : null}
          {data.length > SHOWN ? <GetMoreData onPress={seeMoreAction} /> : null}
        </SidewaysRow>
      </View>
    </View>
  );
}

const ConsultantProgramTitleWithShimmer = ({ title, isLoading }: { title: string; isLoading: boolean }) =>
  isLoading ? (
    <Row>
      <AppShimmerPlaceholder width={width(120)} height={height(22)} style={styles.bar} />
    </Row>
  ) : (
    <AppText accessibilityRole="header" look="body" strong>
      {title}
    </AppText>
  );

function ContentCard({ item, onPress }: { item: ContentCardItem; onPress: () => void }) {
  return (
    <Touchable activeOpacity={0.9} onPress={onPress} style={styles.card}>
      <ImageWithBlurhash
        imageUri={item.image}
        blurhash={item.blurhash}
        resizeMode="cover"
        imageStyle={styles.picture}
      />
      <LinearGradient colors={veil} locations={[0.4, 1]} style={styles.veil}>
        <AppText look="text" strong variant="WhiteBase" numberOfLines={2}>
          {item.title}
        </AppText>
        <Row style={styles.chips}>
          {item.details.map(({ icon, details }) => (
            <Row key={icon} alignItems="center" style={styles.chip}>
              <AppIcon icon={icon} size={20} variant="WhiteBase" variantType="stroke" />
              <AppText look="note" variant="WhiteBase">
                {details}
              </AppText>
            </Row>
          ))}
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

/** Darker below, where white letters stand on any picture. */
const veil = ['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.6)'] as const;

const ConsultantProgramShimmer = () => (
  <VariantView borderVariant="Gray03" aria-busy style={[styles.card, styles.outline]}>
    <View style={styles.bars}>
      <AppShimmerPlaceholder width={width(120)} height={height(22)} style={styles.bar} />
      <Row style={styles.chips}>
        <AppShimmerPlaceholder width={width(82)} height={height(22)} style={styles.bar} />
        <AppShimmerPlaceholder width={width(82)} height={height(22)} style={styles.bar} />
      </Row>
    </View>
  </VariantView>
);

const GetMoreData = ({ onPress }: { onPress: () => void }) => (
  <Touchable activeOpacity={0.9} onPress={onPress}>
    <VariantView variant="BlueBase" style={[styles.card, styles.more]}>
      <AppText look="text" strong variant="WhiteBase">
        {strings.seeAll}
      </AppText>
    </VariantView>
  </Touchable>
);

const styles = StyleSheet.create({
  section: { gap: down.near },
  // The cards scroll out at the edges of the window, not at those of the texts around them.
  wide: { marginHorizontal: -across.edge },
  cards: { paddingHorizontal: across.edge, gap: across.edge },
  card: { width: width(290), height: height(175), borderRadius: corner.box },
  picture: { ...StyleSheet.absoluteFill, borderRadius: corner.box },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    gap: down.close,
    padding: across.near,
    borderRadius: corner.box,
  },
  chips: { gap: across.near },
  chip: { gap: across.tight },
  outline: { borderWidth: 1, justifyContent: 'flex-end' },
  bars: { gap: down.close, padding: across.near },
  bar: { borderRadius: corner.box },
  more: { alignItems: 'center', justifyContent: 'center' },
});
