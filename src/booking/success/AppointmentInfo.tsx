import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type AppointmentRecord, type FormattedAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type BookingSuccessParams } from '../routes';
import { PharmacyBlock } from './PharmacyBlock';
import { detailsOf } from './success-details';
import { kindOf } from './success-kind';

interface AppointmentInfoProps {
  params: BookingSuccessParams;
  appointment: FormattedAppointment<AppointmentRecord> | undefined;
  isLoading: boolean;
  /** Given when the appointment couldn't be loaded. */
  onRetry?: () => void;
}

/** What was booked. The patient reads what is known at once, and the server's part when it has come. */
export function AppointmentInfo({ params, appointment, isLoading, onRetry }: AppointmentInfoProps) {
  const kind = kindOf(params);
  if (kind === 'prescription') return <PharmacyBlock params={params} />;
  const details = detailsOf(kind, params, appointment);
  if (!details) return null;
  const rows = details.rows.filter(({ value }) => value || isLoading);
  return (
    <VariantView borderVariant="Gray03" style={styles.box}>
      <AppText accessibilityRole="header" look="text" strong>
        {details.heading}
      </AppText>
      {rows.map(({ label, value }) => (
        <Row key={label} alignItems="center" justifyContent="space-between" style={styles.row}>
          <AppText look="text" variant="GrayBase">
            {label}
          </AppText>
          {value ? (
            <AppText look="text" numberOfLines={1} style={styles.value}>
              {value}
            </AppText>
          ) : (
            <AppShimmerPlaceholder width={across.far * 3} />
          )}
        </Row>
      ))}
      {onRetry ? (
        <View aria-live="polite" style={styles.problem}>
          <AppText look="note" variant="GrayBase">
            {strings.detailsNotLoaded}
          </AppText>
          <Touchable onPress={onRetry} hitSlop={down.near} accessibilityRole="button">
            <AppText look="note" strong variant="BlueBase">
              {strings.tryAgain}
            </AppText>
          </Touchable>
        </View>
      ) : null}
    </VariantView>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: down.edge },
  row: { gap: across.edge },
  value: { flexShrink: 1 },
  problem: { gap: down.close },
});
