import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { across, down, TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ButtonPair } from './ButtonPair';
import { type HandleLogOut } from './types';

interface WarningProps {
  toggleShow: () => void;
  handleLogOut: HandleLogOut;
  loss: Parameters<typeof strings.youWillLose>[0];
  /** Nobody goes on before it is known what they would lose, or that it can't be known. */
  isWaiting: boolean;
  onContinue: () => void;
}

/** What is lost with an account, and the way to keep it. */
export function DeleteAccountModalFreePending(props: WarningProps) {
  const { toggleShow, handleLogOut, loss, isWaiting, onContinue } = props;
  const [isChecked, setIsChecked] = useState(false);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <AppText accessibilityRole="header" look="headline">
          {strings.wishWellbeingWhereEver}
        </AppText>
        <AppText look="body" strong>
          {strings.forYourInfo}
        </AppText>
        {strings.accountStays.map((text) => (
          <AppText key={text} look="text" style={styles.faded}>
            {text}
          </AppText>
        ))}
        <AppText aria-live="polite" look="text" strong>
          {strings.youWillLose(loss)}
        </AppText>
      </ScrollView>
      <View style={styles.foot}>
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={isChecked}
          aria-label={strings.IamSure}
          onPress={() => setIsChecked(!isChecked)}
        >
          <Row alignItems="center" style={styles.check}>
            <CheckBox isChecked={isChecked} size={20} />
            <AppText look="text" style={styles.label}>
              {strings.IamSure}
            </AppText>
          </Row>
        </Touchable>
        <ButtonPair
          first={{
            btnText: strings.logOut2,
            onPress: () => {
              toggleShow();
              handleLogOut({ deleteAction: false });
            },
          }}
          second={{
            kind: 'destructive',
            btnText: strings.remove,
            enabled: isChecked,
            isLoading: isChecked && isWaiting,
            onPress: onContinue,
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: across.edge, gap: down.near },
  faded: { opacity: 0.75 },
  foot: { paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.near },
  check: { minHeight: TOUCH, gap: across.near },
  label: { flex: 1 },
});
