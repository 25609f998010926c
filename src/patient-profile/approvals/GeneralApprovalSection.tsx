/*
 * Draws one approval as a card: title with a tick, description and a button that opens the
 * document. The tick and the loading state belong to the parent, which has to pass a new isChecked
 * after onClick for the box to change.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { approvalSvgIcon } from '@/ui-kit/icons/files';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface GeneralApprovalSectionProps {
  sectionTitle: string;
  sectionDescription: string;
  sectionButtonTxt: string;
  /** Opens the document. */
  BtnAction: () => void;
  isChecked: boolean;
  onClick: () => void;
  loading: boolean;
}

/** A document that is agreed to with a tick. */
export function GeneralApprovalSection(props: GeneralApprovalSectionProps) {
  const { sectionTitle, sectionDescription, sectionButtonTxt, BtnAction, isChecked, onClick, loading } =
    props;
  // While loading, a spinner stands where the box was, so the tick can't be changed during a
  // request. The box is labelled with the title because the title lies outside the Touchable.
  // hitSlop widens the box of 20 to 20 + 2 × 12 = 44 for the finger.
  return (
    <VariantView variant="Gray02" style={styles.card}>
      <Row alignItems="center" style={styles.title}>
        <AppIcon icon={approvalSvgIcon} size={24} />
        <AppText look="text" strong style={styles.name}>
          {sectionTitle}
        </AppText>
        {loading ? (
          <AppSpinner size={20} />
        ) : (
          <Touchable
            accessibilityRole="checkbox"
            aria-checked={isChecked}
            aria-label={sectionTitle}
            hitSlop={12}
            onPress={onClick}
          >
            <CheckBox isChecked={isChecked} size={20} />
          </Touchable>
        )}
      </Row>
      <AppText look="text" variant="GrayBase">
        {sectionDescription}
      </AppText>
      <View>
        <ActionButton kind="secondary" btnText={sectionButtonTxt} onPress={BtnAction} />
      </View>
    </VariantView>
  );
}

/**
 * The title fills the row between icon and box, so it wraps before it can push the box out.
 */
const styles = StyleSheet.create({
  card: { gap: down.near, padding: across.edge, borderRadius: corner.box },
  title: { gap: across.close },
  name: { flex: 1 },
});
