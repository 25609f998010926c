import { StyleSheet } from 'react-native';
import { fontSize, height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { searchGrayIcon } from '@/ui-kit/icons/marks';
import { AppInput } from '@/ui-kit/inputs/AppInput';

interface CountrySearchProps {
  text: string;
  onText: (text: string) => void;
}

export function CountrySearch({ text, onText }: CountrySearchProps) {
  return (
    <AppInput
      placeholder={strings.searchACountry}
      value={text}
      onChangeText={onText}
      autoCorrect
      returnKeyType="search"
      leftItem={<AppIcon icon={searchGrayIcon} size={20} />}
      leftItemSpace={width(8)}
      containerStyle={styles.block}
      style={styles.box}
      inputStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: height(8) },
  box: { height: height(48), marginTop: 0, paddingVertical: 0, borderRadius: 6, fontWeight: '500' },
  text: { fontSize: fontSize(15) },
});
