import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface VoiceTextProps {
  voiceText: string;
  /** Of the text and of its link, on the ground of a bubble. */
  variant?: ColorName;
  linkVariant?: ColorName;
}

/** The beginning of what a voice note says, with a way to all of it. */
export function VoiceText({ voiceText, variant = 'GrayBase', linkVariant = 'BlueBase' }: VoiceTextProps) {
  const sheet = useSheet();
  return (
    <View style={styles.block}>
      <AppText look="tiny" variant={variant} numberOfLines={2}>
        {voiceText}
      </AppText>
      <Touchable activeOpacity={0.7} onPress={() => sheet.open()}>
        <AppText look="tiny" variant={linkVariant}>
          {strings.viewText}
        </AppText>
      </Touchable>
      <Sheet
        state={sheet}
        title={strings.textOfVoiceNote}
        action={<ActionButton btnText={strings.ok} onPress={() => sheet.close()} />}
      >
        <View {...hiddenFromRecordings}>
          <AppText look="text">{voiceText}</AppText>
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({ block: { maxWidth: width(285) } });
