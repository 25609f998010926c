/*
 * Draws a sheet of contact channels in two titled groups. A row either carries a button that
 * copies its title or is pressable as a whole and starts a call. The mail row comes from the
 * configuration and is left out when no address is set, so the first group may consist of the call
 * row alone. The number shown and the number dialled are written separately and have to be changed
 * together.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { callInsuranceIcon, emailInsuranceIcon, WWWInsuranceIcon } from '../icons';

/** Who takes complaints about insurers and about clinics. */
export const ComplaintInsuranceModal = ({ state }: { state: SheetState }) => (
  <Sheet state={state} title={strings.complain}>
    <View style={styles.channels}>
      <Channels title={strings.insuranceComplainTitle}>
        {envConfig.INSURANCE_COMPLAINTS_EMAIL ? (
          <ComplaintInsuranceModalItem
            hasCopy
            icon={emailInsuranceIcon}
            title={envConfig.INSURANCE_COMPLAINTS_EMAIL}
          />
        ) : null}
        <ComplaintInsuranceModalItem
          icon={callInsuranceIcon}
          title="800 124 05 51"
          onPress={() => void callNumber(8001240551, true)}
        />
      </Channels>
      <Channels title={strings.insuranceComplainTitle2}>
        <ComplaintInsuranceModalItem hasCopy icon={WWWInsuranceIcon} title="CHI Mobile Application" />
        <ComplaintInsuranceModalItem
          icon={callInsuranceIcon}
          title="19977"
          onPress={() => void callNumber(19977, true)}
        />
      </Channels>
    </View>
  </Sheet>
);

/**
 * The title has the role of a header, so that a screen reader can tell where one group ends and
 * the next begins.
 */
const Channels = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <AppText look="text" strong accessibilityRole="header">
      {title}
    </AppText>
    {children}
  </View>
);

interface ComplaintInsuranceModalItemProps {
  /**
   * Also the text that the copy button gets, so it must read exactly as it should be pasted.
   */
  title: string;
  icon: string;
  /**
   * With `onPress` as well, the copy button would lie inside the pressable row; no row here sets
   * both.
   */
  hasCopy?: boolean;
  /**
   * Without it the row is plain content, not a disabled button.
   */
  onPress?: () => void;
}

function ComplaintInsuranceModalItem(props: ComplaintInsuranceModalItemProps) {
  const { title, icon, hasCopy = false, onPress } = props;
  // Built before the choice below, so both kinds of row look the same.
  const row = (
    <VariantView borderVariant="Gray03" style={styles.item}>
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={icon} size={24} />
        <AppText look="text" strong style={styles.title}>
          {title}
        </AppText>
        {hasCopy ? <CopyButton text={title} /> : null}
      </Row>
    </VariantView>
  );
  if (!onPress) return row;
  return (
    <Touchable activeOpacity={0.7} onPress={onPress} style={styles.target}>
      {row}
    </Touchable>
  );
}

/**
 * `target` has the same corners as `item`, so the pressable area follows the outline of the box it
 * wraps.
 */
const styles = StyleSheet.create({
  channels: { gap: down.far, paddingBottom: down.edge },
  section: { gap: down.edge },
  target: { borderRadius: corner.box },
  item: { minHeight: tall.row, justifyContent: 'center', borderWidth: 1, borderRadius: corner.box },
  row: { gap: across.close, paddingHorizontal: across.edge, paddingVertical: down.near },
  title: { flex: 1 },
});
