import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { type useFieldInSight } from '@/ui-kit/sheets/use-field-in-sight';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface GuardianPageProps {
  title: string;
  description?: string;
  /** How far the patient has come, of 3. */
  barIndex: number;
  isLoading?: boolean;
  onNext: () => void;
  sight: ReturnType<typeof useFieldInSight>;
  children: ReactNode;
}

/** A question of the guardian sheet. The way on stays in sight below it. */
export function GuardianPage(props: GuardianPageProps) {
  const { title, description, barIndex, isLoading, onNext, sight, children } = props;
  return (
    <View style={styles.page}>
      <ScrollView
        ref={sight.scroller as never}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
      >
        <View ref={sight.contents} {...hiddenFromRecordings} style={styles.form}>
          <View style={styles.heading}>
            <AppText accessibilityRole="header" look="subject">
              {title}
            </AppText>
            {description ? (
              <AppText look="text" variant="GrayBase">
                {description}
              </AppText>
            ) : null}
          </View>
          {children}
        </View>
      </ScrollView>
      <ProgressLine label={strings.personalAcknowledgment} progress={barIndex / 3} />
      <Row justifyContent="flex-end" style={styles.action}>
        <ActionButton
          btnText={strings.next}
          isLoading={isLoading}
          onPress={onNext}
          btnStyle={styles.button}
        />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  heading: { gap: down.tight },
  action: { paddingHorizontal: across.edge, paddingVertical: down.edge },
  button: { minWidth: width(160) },
});
