import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { DeleteAccountReasons } from '@/server/app-types';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { AppText } from '@/ui-kit/text/AppText';

interface SelectionProps<Value> {
  title: string;
  data: { label: string; value: Value }[];
  selectedItem: Value | undefined;
  setSelectedItem: (value: Value) => void;
  /** What was written to the reason that has no words of its own. */
  otherReasons?: string;
  setOtherReasons?: (text: string) => void;
}

/** A question with several answers, of which one is chosen. */
export function DeleteAccountSelection<Value extends string | boolean>(props: SelectionProps<Value>) {
  const { title, data, selectedItem, setSelectedItem, otherReasons, setOtherReasons } = props;
  return (
    <View accessibilityRole="radiogroup" aria-label={title} style={styles.list}>
      <AppText accessibilityRole="header" look="subject">
        {title}
      </AppText>
      {data.map(({ label, value }) => (
        <RadioRow
          key={label}
          marksFirst
          label={label}
          isChosen={value === selectedItem}
          onPress={() => setSelectedItem(value)}
        />
      ))}
      {setOtherReasons && selectedItem === String(DeleteAccountReasons.OTHERS) ? (
        <AppInput
          {...hiddenFromRecordings}
          placeholder={strings.other_reason}
          value={otherReasons}
          onChangeText={setOtherReasons}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: down.tight } });
