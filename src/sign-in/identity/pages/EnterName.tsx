/*
 * Takes the full name in one field with a hint below it. The text belongs to the caller, and the
 * hint tilts when the field is left with a name that `validateFullName` refuses.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { validateFullName } from '@/sign-in/identity/checks';
import { IdentityField } from '@/sign-in/identity/IdentityField';
import { useShake } from '@/sign-in/identity/use-shake';
import { userSvg } from '@/ui-kit/icons/people';
import { AppText } from '@/ui-kit/text/AppText';

interface EnterNameProps {
  fullName: string;
  setFullName: (fullName: string) => void;
}

export function EnterName({ fullName, setFullName }: EnterNameProps) {
  const { shake, style } = useShake();
  return (
    <View style={styles.page}>
      <IdentityField
        label={strings.fullName2}
        icon={userSvg}
        placeholder={strings.writeYourName}
        value={fullName}
        onChangeText={(text) => {
          // Refuses text of nothing but spaces, yet lets the empty text through, or the last
          // letter couldn't be deleted. Leading spaces before a letter pass untrimmed.
          if (!text || text.trim()) setFullName(text);
        }}
        onBlur={() => {
          // Checked on leaving the field, as a name is bound to be incomplete while it is typed.
          if (!validateFullName(fullName)) shake();
        }}
      />
      <Animated.View style={style}>
        <AppText look="text" variant="GrayBase">
          {strings.mustHave4words}
        </AppText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: down.near, paddingTop: down.far } });
