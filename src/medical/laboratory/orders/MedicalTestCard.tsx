import { StyleSheet, View } from 'react-native';
import { across, corner, down, looks, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { asMoment } from '@/server/app-types';
import { type ZiriduOrderRecord } from '@/server/medical';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { cancelRequest, moreDots } from '@/ui-kit/icons/marks';
import {
  medicalTestDateIcon,
  medicalTestStatusIcon,
  medicalTestTimeIcon,
  ziriduLogo,
} from '@/ui-kit/icons/medical';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CardDetail, CardValue } from '../../CardDetail';
import { openResult, orderTitle } from './open-result';

export interface MedicalTestCardProps {
  item: ZiriduOrderRecord;
  /** Opens the sheet with the results. */
  setMedicalTestModal: (order: ZiriduOrderRecord) => void;
  /** Asks whether to cancel the order of this id. Without it no order can be cancelled here. */
  requestCancelMedicalTest?: (id: string, order: ZiriduOrderRecord) => void;
  /** An order is being cancelled. */
  isLoading?: boolean;
}

/** A laboratory order: what it is, when it was made, how far it is, and the way to its results. */
export function MedicalTestCard(props: MedicalTestCardProps) {
  const { item, setMedicalTestModal, requestCancelMedicalTest, isLoading = false } = props;
  const colors = useColors();
  const isPending = item.status === 'pending';
  // The server may know more of them than the app.
  const status = (strings.medicalStatus as Record<string, string | undefined>)[item.status];
  const madeAt = asMoment(item.createdAt);
  // As on the laboratory's own papers, in both languages.
  const made = (format: string) => (madeAt === undefined ? '' : formatDate(madeAt, format, 'en'));
  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      <Row alignItems="center" borderVariant="Gray03" style={styles.head}>
        <AppText look="body" style={styles.title}>
          {orderTitle(item)}
        </AppText>
        <AppIcon icon={ziriduLogo} size={32} />
        {requestCancelMedicalTest && isPending && !isLoading ? (
          <MedicalTestCardMoreOption onCancelRequest={() => requestCancelMedicalTest(item._id, item)} />
        ) : null}
      </Row>
      <Row style={styles.facts}>
        <CardDetail icon={medicalTestDateIcon} label={strings.date}>
          <CardValue>{made('D.M.YYYY')}</CardValue>
        </CardDetail>
        <CardDetail icon={medicalTestTimeIcon} label={strings.time}>
          <CardValue>{made('hh:mm A')}</CardValue>
        </CardDetail>
        {status ? (
          <CardDetail icon={medicalTestStatusIcon} label={strings.medicalTestStatus}>
            <StatusPill look={statusColors[item.status] ?? {}}>{status}</StatusPill>
          </CardDetail>
        ) : null}
      </Row>
      <AppButton
        hideSvgIcon
        btnText={isPending ? strings.waitingForTheResult : strings.seeDetails}
        subject={orderTitle(item)}
        enabled={!isPending}
        activeOpacity={0.75}
        onPress={() => openResult(item, setMedicalTestModal)}
        textColor={isPending ? colors.Black02 : colors.BlueBase}
        backgroundColor={colors.Blue03}
        inActiveBackgroundColor={colors.Gray02}
        btnStyle={styles.button}
        textBtnStyle={styles.buttonText}
      />
    </VariantView>
  );
}

const statusColors: Record<string, { ground: ColorName; text: ColorName } | undefined> = {
  pending: { ground: 'medicalTest_pending_backgroundColor', text: 'medicalTest_pending_color' },
  completed: { ground: 'medicalTest_completed_backgroundColor', text: 'medicalTest_completed_color' },
};

const MedicalTestCardMoreOption = ({ onCancelRequest }: { onCancelRequest: () => void }) => (
  <Menu label={strings.orderMenu} button={<AppIcon icon={moreDots} size={24} />} style={styles.menu}>
    <MenuItem
      label={strings.cancelRequest}
      variant="RedBase"
      icon={<AppIcon icon={cancelRequest} size={24} />}
      onPress={onCancelRequest}
    />
  </Menu>
);

/** A card of which nothing is known yet. */
export const MedicalTestLoadingPlaceHolder = () => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" borderVariant="Gray03" style={styles.head}>
      <View style={styles.title}>
        <AppShimmerPlaceholder width="60%" height={height(18)} />
      </View>
      <AppShimmerPlaceholder width={height(32)} height={height(32)} style={styles.button} />
    </Row>
    <Row style={styles.facts}>
      {[0, 1, 2].map((at) => (
        <View key={at} style={styles.waiting}>
          <AppShimmerPlaceholder width="50%" height={height(13)} />
          <AppShimmerPlaceholder width="75%" height={height(16)} />
        </View>
      ))}
    </Row>
    <VariantView variant="Gray02" style={styles.button} />
  </VariantView>
);

const styles = StyleSheet.create({
  // As high as the card beside it.
  card: { flexGrow: 1, borderWidth: 1, borderRadius: corner.box, padding: across.edge },
  head: { gap: across.close, paddingBottom: down.near, borderBottomWidth: 1 },
  title: { flex: 1 },
  menu: { minHeight: TOUCH, justifyContent: 'center' },
  facts: { gap: across.close, paddingVertical: down.edge },
  waiting: { flex: 1, gap: down.close },
  button: { height: Math.max(TOUCH, height(40)), borderRadius: corner.box },
  buttonText: { fontSize: looks.note.size },
});
