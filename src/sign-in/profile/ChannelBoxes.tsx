import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export type ContactChannel = 'WHATSAPP' | 'SMS';

const options = (): { channel: ContactChannel; label: string }[] => [
  { channel: 'WHATSAPP', label: strings.whatsapp },
  { channel: 'SMS', label: strings.NewsLetterAndPromotions },
];

interface ChannelBoxesProps {
  /** In the order of the boxes. */
  chosen: ContactChannel[];
  onChange: (chosen: ContactChannel[]) => void;
}

export function ChannelBoxes({ chosen, onChange }: ChannelBoxesProps) {
  const toggle = (toggled: ContactChannel) =>
    onChange(
      options()
        .map(({ channel }) => channel)
        .filter((channel) => chosen.includes(channel) !== (channel === toggled)),
    );
  return (
    <View>
      <AppText look="text" strong style={styles.heading}>
        {strings.newLetterConnection}
      </AppText>
      {options().map(({ channel, label }) => (
        <Touchable
          key={channel}
          accessibilityRole="checkbox"
          aria-checked={chosen.includes(channel)}
          aria-label={label}
          activeOpacity={0.7}
          onPress={() => toggle(channel)}
        >
          <Row alignItems="center" style={styles.row}>
            <CheckBox isChecked={chosen.includes(channel)} size={22} />
            <AppText look="text" style={styles.label}>
              {label}
            </AppText>
          </Row>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: down.tight },
  row: { minHeight: height(44), gap: across.near },
  label: { flex: 1 },
});
