/*
 * Shows one consultant as a card that opens their profile when pressed, with price, free time and
 * a refund promise. A press passes the drag check, then goes to the opener from useOpenProfile,
 * which is handed the analytics callback and the switch for the error window. The window stands
 * beside the card frame, not inside it, and is mounted only while the modal state says it is
 * visible.
 */
import { StyleSheet } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { recordAction, report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { across, corner, down } from '@/foundation/look';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { goldenWarrantyIcon } from '@/matching/golden-warranty/icons';
import { useAppSettings } from '@/server/account';
import { CardFrame } from '@/shared/consultant-card/CardFrame';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { useCardStyles } from '@/shared/consultant-card/card-styles';
import { FreeTime } from '@/shared/consultant-card/ConsultantCard';
import { Person } from '@/shared/consultant-card/Person';
import { PriceLine } from '@/shared/consultant-card/PriceLine';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';

export interface SuggestedConsultantProps {
  item: ConsultantCardItem;
  /**
   * Goes along with the analytics event only. It changes nothing in how the card looks or opens.
   */
  autoMatchFlow: string;
  /** While the carousel is dragged, a tap is none. */
  isScrollingActive?: SharedValue<boolean>;
}

/** A suggested consultant, whose session the patient can give back. */
export function GoldenWarrantyConsultantCard(props: SuggestedConsultantProps) {
  const { item, autoMatchFlow, isScrollingActive } = props;
  const look = useCardStyles();
  const { data: settings } = useAppSettings();
  const { show, visible, onShow, onClose, onCloseAnimationFinished } = useModalState();
  // Reports nothing until the settings have arrived with enableFullStory on and a patient is in
  // the store. The store is read with getState at the moment of the call, so the card doesn't
  // render again when the patient changes.
  const record = () => {
    const patient = store.getState().auth.user?.user;
    if (!settings?.enableFullStory || !patient) return;
    // Not awaited, so that opening the profile doesn't wait for the report.
    void recordAction(patient, () => report(homeEvents.warrantyCardRecorded, { autoMatchFlow }));
  };
  const { isOpening, open } = useOpenProfile({
    consultantId: item._id,
    isGoldenWarranty: true,
    onPress: record,
    setShowErrorModal: onShow,
  });
  // The drag flag is read at the moment of the press. Without the prop the check yields undefined,
  // so a card outside a carousel opens on every press.
  const press = () => {
    if (!isScrollingActive?.get()) void open();
  };
  return (
    <>
      <CardFrame onPress={press} isBusy={isOpening}>
        <Person item={item} />
        <PlainView style={look.bottom}>
          <PriceLine item={item} isIncluded={item.showFreeSession} />
          <FreeTime item={item} />
        </PlainView>
        <MoneyBack />
      </CardFrame>
      {visible ? (
        <ErrorWindow
          {...{ show, onClose, onCloseAnimationFinished }}
          message={strings.errorWhenLoadingConsultant}
        />
      ) : null}
    </>
  );
}

const MoneyBack = () => (
  <Row variant="Orange02" alignItems="center" style={styles.promise}>
    <AppIcon icon={goldenWarrantyIcon} size={20} />
    <AppText look="tiny" style={styles.text}>
      {strings.moneyBackPromise}
    </AppText>
  </Row>
);

/**
 * The text takes the width that the icon leaves, so a long translation wraps inside the strip.
 */
const styles = StyleSheet.create({
  promise: {
    gap: across.close,
    marginTop: down.near,
    paddingHorizontal: across.close,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
  text: { flex: 1 },
});
