import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { editIdNumber, firstDigitOf, type VerificationMode, verifyIdNumber } from '@/sign-in/identity/checks';
import { idIcon } from '@/sign-in/identity/icons';
import { IdentityField, useShake } from '@/sign-in/identity/IdentityField';
import { AppText } from '@/ui-kit/text/AppText';

interface EnterIDNumberProps {
  idNumber: string;
  setIdNumber: (idNumber: string) => void;
  isVerificationMode: VerificationMode;
  /** Other fields follow, so this one takes less room. */
  isInCheckout?: boolean;
}

export function EnterIDNumber(props: EnterIDNumberProps) {
  const { idNumber, setIdNumber, isVerificationMode: mode, isInCheckout = false } = props;
  const { shake, style } = useShake();
  const first = firstDigitOf(mode);

  const edit = (text: string) => {
    const edited = editIdNumber(text, first);
    if (edited === 'wrong') shake();
    else if (edited !== 'full') setIdNumber(edited.digits);
  };
  return (
    <View style={[styles.page, { paddingTop: height(isInCheckout ? 0 : 32) }]}>
      <IdentityField
        label={first ? strings.idNumber : strings.residenceID}
        icon={idIcon}
        placeholder={strings.enterIdNumber}
        focusedPlaceholder={strings.example}
        keyboardType="number-pad"
        value={idNumber}
        onChangeText={edit}
        onBlur={() => {
          if (!verifyIdNumber(mode, idNumber)) shake();
        }}
      />
      <Animated.View style={style}>
        <AppText look="text" variant="GrayBase">
          {first ? strings.idNumberMessage(first) : strings.enterIdAsInCard}
        </AppText>
      </Animated.View>
      <View style={{ height: height(isInCheckout ? 12 : 24) }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: down.near } });
