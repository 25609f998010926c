import { StyleSheet, View } from 'react-native';
import { across, corner, down, looks, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { asMoment } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { type MedicinePrescriptionRecord } from '@/server/medical';
import { Portrait } from '@/shared/consultant-card/Portrait';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { calendarSvg3, downloadCircleSvg, statusIcon, watchSvg2 } from '@/ui-kit/icons/medical';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CardDetail, CardValue } from '../CardDetail';
import { PresscriptionStatus } from './PresscriptionStatus';

interface MedicalPrescriptionItemProps {
  item: MedicinePrescriptionRecord;
  onDownloadPress: (prescription: MedicinePrescriptionRecord) => void;
  /** Opens the pharmacy's order. */
  setDetailsModal: (prescription: MedicinePrescriptionRecord) => void;
}

/** A prescription: who wrote it and when, and its document or where its medicine waits. */
export function MedicalPrescriptionItem(props: MedicalPrescriptionItemProps) {
  const { item, onDownloadPress, setDetailsModal } = props;
  const { consultant, appointment, hasDispensingOrderRequest, dispensingOrder } = item;
  const colors = useColors();
  const writtenAt = asMoment(item.createdAt);
  const written = (format: string) => (writtenAt === undefined ? '' : formatDate(writtenAt, format));
  const status = hasDispensingOrderRequest && dispensingOrder?.status;
  const subject = consultant?.name || written('DD.MM.YYYY');
  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      {consultant ? (
        <Row alignItems="center" borderVariant="Gray03" style={styles.head}>
          <Portrait uri={pictureAddress(consultant.profile_image)} blurhash={consultant.profile_image_hash} />
          <View style={styles.names}>
            <AppText look="text" strong>
              {consultant.name}
            </AppText>
            <AppText look="note" variant="Black02">
              {appointment.uniqueID}
            </AppText>
          </View>
        </Row>
      ) : null}
      <Row alignItems="center" style={styles.details}>
        <CardDetail icon={calendarSvg3} label={strings.date}>
          <CardValue>{written('DD.MM.YYYY')}</CardValue>
        </CardDetail>
        <CardDetail icon={watchSvg2} label={strings.time}>
          <AppText look="note" strong>
            {written('hh:mm A')}
          </AppText>
        </CardDetail>
        {status ? (
          <CardDetail icon={statusIcon} label={strings.status3}>
            <PresscriptionStatus status={status} />
          </CardDetail>
        ) : (
          <Touchable
            aria-label={`${strings.download2}, ${subject}`}
            activeOpacity={0.7}
            onPress={() => onDownloadPress(item)}
            style={[styles.button, styles.download, { backgroundColor: colors.lighterBlue }]}
          >
            <Row alignItems="center" style={styles.words}>
              <AppIcon icon={downloadCircleSvg} size={20} variant="BlueBase" variantType="stroke" />
              <AppText look="note" strong variant="BlueBase">
                {strings.download2}
              </AppText>
            </Row>
          </Touchable>
        )}
      </Row>
      {hasDispensingOrderRequest ? (
        <AppButton
          enabled
          hideSvgIcon
          btnText={strings.seeDetails}
          subject={subject}
          activeOpacity={0.7}
          onPress={() => setDetailsModal(item)}
          textColor={colors.BlueBase}
          backgroundColor={colors.lighterBlue}
          btnStyle={[styles.button, styles.whole]}
          textBtnStyle={styles.buttonText}
        />
      ) : null}
    </VariantView>
  );
}

const bar = (length: number, thickness: number) => (
  <AppShimmerPlaceholder width={width(length)} height={height(thickness)} style={styles.bar} />
);

/** A card of which nothing is known yet. */
export const LoadingPlaceHolder = () => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" borderVariant="Gray03" style={styles.head}>
      <AppShimmerPlaceholder style={styles.face} />
      <View style={styles.names}>
        <Row>{bar(150, 24)}</Row>
        <Row>{bar(64, 18)}</Row>
      </View>
    </Row>
    <Row alignItems="center" style={styles.details}>
      {[0, 1].map((at) => (
        <View key={at} style={styles.waiting}>
          <Row>{bar(40, 18)}</Row>
          <Row>{bar(80, 18)}</Row>
        </View>
      ))}
      <AppShimmerPlaceholder style={[styles.button, styles.download]} />
    </Row>
  </VariantView>
);

const styles = StyleSheet.create({
  // As high as the card beside it.
  card: { flexGrow: 1, borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  head: { gap: across.near, paddingBottom: down.near, borderBottomWidth: 1 },
  names: { flex: 1, gap: down.tight },
  details: { gap: across.close, paddingTop: down.edge },
  whole: { marginTop: down.edge },
  button: { height: Math.max(TOUCH, height(40)), borderRadius: corner.box },
  buttonText: { fontSize: looks.note.size },
  download: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  words: { gap: across.tight },
  bar: { borderRadius: corner.field },
  face: { width: width(56), height: width(56), borderRadius: corner.round },
  waiting: { flex: 1, gap: down.tight },
});
