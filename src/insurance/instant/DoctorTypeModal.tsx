import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { asRecord, localText, textOf } from '@/server/app-types';
import { replyOf } from '@/server/failures';
import {
  type InsuranceMedicalService,
  type useInsuranceEligibility,
  type useMedicalServices,
} from '@/server/insurance';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { errorIcon } from '@/ui-kit/icons/marks';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { shareOf } from '../go-to-checkout';
import { coverProblem } from '../insurer-message';

interface DoctorTypeModalProps {
  /** Of `useSheet`. */
  state: SheetState & { visible: boolean };
  eligibility: ReturnType<typeof useInsuranceEligibility>;
  medicalServices: ReturnType<typeof useMedicalServices>;
  onConfirm: (service: InsuranceMedicalService) => void;
}

/** What the insurer pays for, the cheapest first, each with the patient's share. */
export const DoctorTypeModal = (props: DoctorTypeModalProps) =>
  props.state.visible ? <OpenedModal {...props} /> : null;

function OpenedModal({ state, eligibility, medicalServices, onConfirm }: DoctorTypeModalProps) {
  const [chosenId, setChosenId] = useState<string>();
  const { patientShare, maxAmountPaidByPatient } = eligibility.data ?? {};
  // A policy without a payer never gets a list, and must not wait for one.
  const isBusy = medicalServices.isFetching || eligibility.isFetching;
  const hasFailed = medicalServices.isError || eligibility.isError;
  const isReady = !hasFailed && patientShare !== undefined && maxAmountPaidByPatient !== undefined;
  const services = isReady && !isBusy ? medicalServices.data : undefined;
  const byPrice = [...(services ?? [])].sort((one, other) => one.price - other.price);
  const chosen = byPrice.find(({ _id }) => _id === chosenId) ?? byPrice[0];
  useServiceEvents({ eligibility, medicalServices, isBusy, isReady: Boolean(services), chosen });

  const tryAgain = () => void (medicalServices.isError ? medicalServices : eligibility).refetch();
  return (
    <Sheet
      state={state}
      title={strings.selectService}
      action={
        hasFailed && !isBusy ? (
          <ActionButton btnText={strings.tryAgain} onPress={tryAgain} />
        ) : (
          <ActionButton
            btnText={strings.BookNow}
            enabled={Boolean(chosen)}
            onPress={() => chosen && onConfirm(chosen)}
          />
        )
      }
    >
      {isBusy ? (
        <LiveView role="status" style={styles.note}>
          <AppSpinner size={40} />
          <AppText look="body" strong textAlign="center">
            {strings.pleaseWait}
          </AppText>
          <AppText look="text" variant="Black02" textAlign="center">
            {strings.takeWhile}
          </AppText>
        </LiveView>
      ) : !services ? (
        <LiveView {...hiddenFromRecordings} role="alert" style={styles.note}>
          <AppIcon icon={errorIcon} size={64} />
          <AppText look="body" textAlign="center">
            {coverProblem(eligibility.error ?? medicalServices.error)}
          </AppText>
        </LiveView>
      ) : byPrice.length ? (
        <View accessibilityRole="radiogroup" aria-label={strings.selectService} style={styles.services}>
          {byPrice.map((service) => (
            <ServiceRow
              key={service._id}
              service={service}
              share={shareOf(service.price, patientShare ?? 0)}
              isChosen={service === chosen}
              onPress={() => setChosenId(service._id)}
            />
          ))}
        </View>
      ) : (
        <AppText look="text" variant="Black02" textAlign="center" style={styles.note}>
          {strings.noInsuredService}
        </AppText>
      )}
    </Sheet>
  );
}

interface ServiceRowProps {
  service: InsuranceMedicalService;
  /** Before the most that the insurer lets a patient pay. */
  share: number;
  isChosen: boolean;
  onPress: () => void;
}

function ServiceRow({ service, share, isChosen, onPress }: ServiceRowProps) {
  const name = localText(service.text);
  const color = isChosen ? 'BlueBase' : 'BlackBase';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={`${name}, ${strings.yourShare}: ${share} ${strings.ryal}`}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.target}
    >
      <VariantView
        variant={isChosen ? 'Blue03' : 'WhiteBase'}
        borderVariant={isChosen ? 'Blue01' : 'Gray03'}
        style={styles.service}
      >
        <Row alignItems="center" justifyContent="space-between" style={styles.row}>
          <AppText look="text" strong variant={color} style={styles.name}>
            {name}
          </AppText>
          <Amount isFormer look="note" weight="400" variant={isChosen ? 'BlueBase' : 'Black02'}>
            {String(service.price)}
          </Amount>
          <Amount look="text" variant={color}>
            {String(share)}
          </Amount>
        </Row>
      </VariantView>
    </Touchable>
  );
}

interface ServiceEventsProps extends Pick<DoctorTypeModalProps, 'eligibility' | 'medicalServices'> {
  isBusy: boolean;
  isReady: boolean;
  chosen: InsuranceMedicalService | undefined;
}

function useServiceEvents({ eligibility, medicalServices, isBusy, isReady, chosen }: ServiceEventsProps) {
  const refusal = replyOf(medicalServices.error)?.data;
  const message =
    textOf(asRecord(replyOf(eligibility.error)?.data).message) ||
    (refusal ? JSON.stringify(refusal) : strings.someThingWentWrong);
  const { patientShare, maxAmountPaidByPatient } = eligibility.data ?? {};
  const tell = useEffectEvent(() => {
    if (isBusy) return;
    if (isReady) report(insuranceEvents.servicesShown);
    else report(insuranceEvents.servicesFailed, { message });
  });
  useEffect(
    () => tell(),
    [isBusy, isReady, medicalServices.data, message, patientShare, maxAmountPaidByPatient],
  );
  const [id, itemCode] = [chosen?._id, chosen?.code ?? ''];
  useEffect(() => {
    if (id !== undefined) report(insuranceEvents.serviceChosen, { id, itemCode });
  }, [id, itemCode]);
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: down.close, paddingVertical: down.far },
  services: { gap: down.near },
  target: { borderRadius: corner.box },
  service: { minHeight: tall.row, justifyContent: 'center', borderWidth: 1, borderRadius: corner.box },
  row: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  name: { flex: 1 },
});
