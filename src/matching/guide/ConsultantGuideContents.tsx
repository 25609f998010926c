import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useLiveWindow } from '@/platform/window';
import { type ConsultantRecord } from '@/server/consultants';
import { useMemberOffer } from '@/server/membership';
import { asCardItem } from '@/shared/consultant-card/card-item';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { type ClinicOfList } from '../routes';
import { ConsultantGuideCard } from './ConsultantGuideCard';
import { ConsultantGuideContentsIndicator } from './ConsultantGuideContentsIndicator';
import { NoConsultantGuideCard } from './NoConsultantGuideCard';
import { useOpenFromGuide } from './use-open-from-guide';
import { useStartOver } from './use-start-over';

interface ConsultantGuideContentsProps extends ClinicOfList {
  consultants: ConsultantRecord[];
  isFromSessionsFlowB?: boolean;
}

/** Lower than this, as on a phone held sideways, a card and a button of its own don't fit. */
const LEAST_HEIGHT = 480;

/** One page for each consultant, and a last one for whoever wants something else. */
export function ConsultantGuideContents({ consultants, ...route }: ConsultantGuideContentsProps) {
  const { isFromSessionsFlowB = false } = route;
  const { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor } = route;
  const clinic = isFromSessionsFlowB
    ? { subCategories, subClinics, mainClinics, consultantTypeIds, clinicName, clinicColor }
    : undefined;
  const language = useLang();
  const member = useMemberOffer();
  const startOver = useStartOver(clinic);
  const problem = useModalState();
  const isLow = useLiveWindow().height < LEAST_HEIGHT;

  const [index, setIndex] = useState(0);
  const position = useSharedValue(0);
  const count = consultants.length;
  const items = consultants.map((consultant, indexForAnimation) =>
    asCardItem({ ...consultant, indexForAnimation }, language, member),
  );
  const current = items[Math.min(index, count - 1)];
  const opening = { isFromSessionsFlowB, onFailure: problem.onShow };

  return (
    <>
      {count && !clinic ? (
        <ConsultantGuideTitleHeader
          length={count}
          position={position}
          isHidden={index === count}
          onPress={() => startOver()}
        />
      ) : null}
      <FadeIn duration={300} style={styles.pager}>
        <PageRow index={index} onSwipe={setIndex} position={position}>
          {items.map((item, at) => (
            <Page key={item._id} isActive={at === index}>
              <ConsultantGuideCard item={item} hasButton={!isLow} {...opening} />
            </Page>
          ))}
          <Page isActive={index === count}>
            <NoConsultantGuideCard isEmpty={!count} clinic={clinic} onPress={() => startOver('told')} />
          </Page>
        </PageRow>
      </FadeIn>
      {isLow && current ? (
        <ConsultantGuideContentsFooter
          key={current._id}
          consultantId={current._id}
          length={count}
          position={position}
          isHidden={index === count}
          {...opening}
        />
      ) : null}
      {count ? (
        <ConsultantGuideContentsIndicator
          labels={[...items.map(({ displayName }) => displayName), strings.noMatchConsultant]}
          index={index}
          onPress={setIndex}
          position={position}
        />
      ) : null}
      {problem.visible ? <ErrorWindow {...problem} message={strings.errorWhenLoadingConsultant} /> : null}
    </>
  );
}

interface BesideConsultants {
  /** How many consultants there are. */
  length: number;
  position: SharedValue<number>;
  isHidden: boolean;
}

/** What belongs to the consultants is gone as soon as the last of them begins to leave. */
function useFade({ length, position }: BesideConsultants) {
  return useAnimatedStyle(() => ({
    opacity: interpolate(position.get(), [length - 1, length - 1 + 0.01], [1, 0], 'clamp'),
  }));
}

const hidden = { 'aria-hidden': true, pointerEvents: 'none' } as const;

function ConsultantGuideTitleHeader({ onPress, ...place }: BesideConsultants & { onPress: () => void }) {
  const { Blue03 } = useColors();
  const fade = useFade(place);
  return (
    <Animated.View {...(place.isHidden && hidden)} style={[styles.band, { backgroundColor: Blue03 }, fade]}>
      <AppText look="note">
        {strings.consultantGuideTitle}{' '}
        <AppText
          accessibilityRole="link"
          look="note"
          variant="BlueBase"
          onPress={place.isHidden ? undefined : onPress}
          style={styles.link}
        >
          {strings.press_here}
        </AppText>
      </AppText>
    </Animated.View>
  );
}

interface FooterProps extends BesideConsultants {
  consultantId: string;
  isFromSessionsFlowB: boolean;
  onFailure: () => void;
}

/** Stays in its place while the pages turn, and books with the consultant in view. */
function ConsultantGuideContentsFooter({
  consultantId,
  isFromSessionsFlowB,
  onFailure,
  ...place
}: FooterProps) {
  const fade = useFade(place);
  const { isOpening, open } = useOpenFromGuide({ consultantId, isFromSessionsFlowB, onFailure });
  return (
    <Animated.View {...(place.isHidden && hidden)} style={[styles.footer, fade]}>
      <ActionButton
        btnText={strings.BookNow}
        enabled={!place.isHidden}
        isLoading={isOpening}
        onPress={open}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
  band: { paddingHorizontal: across.edge, paddingVertical: height(13.5) },
  link: { textDecorationLine: 'underline' },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.close },
});
