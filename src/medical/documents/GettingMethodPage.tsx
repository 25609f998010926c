/*
 * Offers two ways to have a prescription filled and leads into each. Pressing the pharmacy option
 * fetches the prescription afresh: an order that exists already is passed to the caller through
 * `onOrderFound`, otherwise the flag held by the caller turns the row to the pharmacy's form. The
 * PDF option opens a second sheet for the language, whose choice is handed on through that sheet's
 * closing. The form also governs a session recording, which starts with its mounting and is tied
 * to how the patient leaves it.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { recordAction, report, sessionRecorder } from '@/foundation/analytics';
import { documentEvents } from '@/foundation/analytics/events/medical';
import { rememberPlace, signedInPatient, useIsInSaudiArabia } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { InfoForPharmacy } from '@/medical/contact-details/InfoForPharmacy';
import { useAppSettings } from '@/server/account';
import { errorText } from '@/server/failures';
import {
  type DispensingOrder,
  type DocumentLanguage,
  getPrescriptionById,
  isOrdered,
} from '@/server/medical';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blackDownloadIcon } from '@/ui-kit/icons/medical';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { vedavIcon } from './icons';
import { SelectNameLang } from './SelectNameLang';

interface GettingMethodPageProps {
  prescription: string;
  /**
   * Held by the caller, not here: false shows the options at index 0, true the pharmacy's form at
   * index 1.
   */
  isPrescriptionSelected: boolean;
  setIsPrescriptionSelected: (isSelected: boolean) => void;
  onSelectLanguage: (language: DocumentLanguage) => void;
  /** The pharmacy has this prescription already; null where no more is known. */
  onOrderFound: (order: DispensingOrder | null) => void;
  /** Closes the sheet around it. */
  onClose: (afterwards?: () => void) => void;
}

/** How the patient gets what was prescribed: from the pharmacy, or as a document to take along. */
export function GettingMethodPage(props: GettingMethodPageProps) {
  const { prescription, isPrescriptionSelected, setIsPrescriptionSelected, onClose } = props;
  // Elsewhere the pharmacy option is given a reason text, and that text alone disables it; the PDF
  // stays open to everyone.
  const isSaudi = useIsInSaudiArabia();
  const language = useSheet();
  const problem = useSheet<string>();
  const [isLooking, setIsLooking] = useState(false);
  useEffect(() => report(documentEvents.drugRequestStarted), []);

  const selectPharmacy = async () => {
    if (isLooking) return;
    setIsLooking(true);
    // Taken before the request, since the answer may come when the patient has moved on. A late
    // answer must then neither close a sheet nor open an error over another place.
    const isStillHere = rememberPlace();
    try {
      // It may have been sent from another phone. A medicine must not be ordered twice.
      const found = await getPrescriptionById(prescription);
      if (!isStillHere()) return;
      if (isOrdered(found)) {
        // The order travels in the callback to `onClose`, so the caller hears of it as part of
        // closing and the form is never mounted for a prescription that is ordered already.
        onClose(() => props.onOrderFound(found.dispensingOrder));
      } else {
        // Reached only after a fresh answer without an order. Setting the flag any earlier would
        // let the patient order before the check is done.
        setIsPrescriptionSelected(true);
      }
    } catch (failure) {
      // A failed check leaves the flag as it was, so the patient stays with the options and can
      // press again.
      if (isStillHere()) problem.open(errorText(failure));
    } finally {
      // Runs after the early return and after a failure too; otherwise the option would keep its
      // spinner and stay disabled.
      setIsLooking(false);
    }
  };

  // The form is mounted only while it is selected, and its recording depends on that: mounting
  // starts it and unmounting runs the clean-up. If the form were kept mounted beside the options,
  // patients who never chose the pharmacy would be recorded.
  return (
    <>
      <PageRow index={isPrescriptionSelected ? 1 : 0}>
        <Page isActive={!isPrescriptionSelected} takesFocus>
          <ScrollView contentContainerStyle={styles.options}>
            <AppText look="text" strong accessibilityRole="header">
              {strings.prescriptionType}
            </AppText>
            <Option
              icon={vedavIcon}
              title={strings.durezarPharmacy}
              subtitle={strings.receiveViaPharmacyMessage}
              badge={strings.recommended2}
              unavailable={isSaudi ? undefined : strings.serviceAvailableInsideSaudi}
              isBusy={isLooking}
              onPress={() => void selectPharmacy()}
            />
            <Option
              icon={blackDownloadIcon}
              title={strings.downloadAsPDF}
              subtitle={strings.downloadAsPDFMessage}
              onPress={() => language.open()}
            />
          </ScrollView>
        </Page>
        <Page isActive={isPrescriptionSelected}>
          {isPrescriptionSelected ? <PharmacyForm prescription={prescription} onClose={onClose} /> : null}
        </Page>
      </PageRow>
      <Sheet hidesTitle state={language} title={strings.documentLanguage}>
        <SelectNameLang onSelect={(chosen) => language.close(() => props.onSelectLanguage(chosen))} />
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}

type PharmacyFormProps = Pick<GettingMethodPageProps, 'prescription' | 'onClose'>;

/** The order is recorded from here on, to its end on the pharmacy's screen or until the patient turns back. */
function PharmacyForm({ prescription, onClose }: PharmacyFormProps) {
  const { data: settings } = useAppSettings();
  // False while the settings are still loading. When they arrive with the switch on, the changed
  // value runs the effect below again, so recording can start late but not without permission from
  // the settings.
  const isRecorded = Boolean(settings?.enableFullStory);
  // A ref, because the clean-up below reads it long after its effect ran; a state value would be
  // caught there as it was at the start.
  const isHandedOver = useRef(false);
  useEffect(() => {
    const patient = signedInPatient();
    // Nothing was started in this case, so there is no clean-up that could shut a recording down.
    if (!isRecorded || !patient) return undefined;
    void recordAction(patient, () => report(documentEvents.drugRequestRecorded));
    return () => {
      // Turning back ends the recording here. After a handover it runs on, because the order
      // continues on the pharmacy's screen.
      if (!isHandedOver.current) sessionRecorder.shutdown();
    };
  }, [isRecorded]);
  return (
    <InfoForPharmacy
      prescription={{ _id: prescription }}
      onClose={(afterwards) => {
        // Must come before `onClose`: closing can unmount this form, and its clean-up would still
        // find false and cut the recording off.
        isHandedOver.current = true;
        onClose(afterwards);
      }}
    />
  );
}

interface OptionProps {
  icon: string;
  title: string;
  subtitle: string;
  badge?: string;
  /** Why it can't be chosen. */
  unavailable?: string;
  isBusy?: boolean;
  onPress: () => void;
}

function Option({ icon, title, subtitle, badge, unavailable, isBusy = false, onPress }: OptionProps) {
  const isOff = Boolean(unavailable);
  // Fades the heading and the subtitle but not the band below them, so the reason stays easy to
  // read.
  const faded = isOff && styles.faded;
  // The spinner goes before the badge, and an option that can't be chosen isn't recommended: with
  // a badge and a reason text the end stays empty.
  let end: ReactNode = null;
  if (isBusy) end = <AppSpinner size={20} />;
  else if (badge && !isOff)
    end = <StatusPill look={{ ground: 'Green02', text: 'BlackBase' }}>{badge}</StatusPill>;
  return (
    <Touchable activeOpacity={0.7} disabled={isOff || isBusy} aria-busy={isBusy} onPress={onPress}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <View style={styles.contents}>
          <Row alignItems="center" style={[styles.heading, faded]}>
            <AppIcon icon={icon} size={24} />
            <AppText look="text" strong variant={isOff ? 'Black02' : 'BlackBase'} style={styles.title}>
              {title}
            </AppText>
            {end}
          </Row>
          <AppText look="note" variant="Black02" style={faded}>
            {subtitle}
          </AppText>
        </View>
        {unavailable ? (
          <VariantView variant="Blue03" style={styles.band}>
            <AppText look="note" textAlign="center">
              {unavailable}
            </AppText>
          </VariantView>
        ) : null}
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { gap: down.edge, paddingHorizontal: across.edge, paddingVertical: down.close },
  card: { borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  contents: { gap: down.close, padding: across.edge },
  heading: { gap: across.close },
  title: { flex: 1 },
  faded: { opacity: 0.5 },
  band: { paddingHorizontal: across.edge, paddingVertical: down.close },
});
