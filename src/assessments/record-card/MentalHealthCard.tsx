import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useNoLoginUser } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { backArabicSvg, backEnglishSvg } from '@/ui-kit/icons/arrows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TitledRow } from './TitledRow';

const chartIcon = outline('M3.25 3.25v14.5a3 3 0 0 0 3 3h14.5M7.5 15.5l3.75-4.75 3.5 2.5 4.75-6.5');

interface MentalHealthCardProps {
  /** Closes the sheet in which the card stands, before the record opens. */
  onClose?: () => void;
}

/** Leads to the record of the patient's results. Guests have none. */
export function MentalHealthCard({ onClose }: MentalHealthCardProps) {
  const rtl = useRtl();
  const isGuest = useNoLoginUser();
  if (isGuest) return null;
  const open = () => {
    onClose?.();
    navigate('tests-record');
  };
  const colors = ['#DBE5FF', '#E7FFFE'] as const;
  return (
    <Touchable activeOpacity={0.7} onPress={open} style={styles.card}>
      <LinearGradient
        colors={rtl ? [colors[1], colors[0]] : colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <TitledRow
        emblem={
          <VariantView variant="WhiteBase" style={styles.tile}>
            <AppIcon icon={chartIcon} />
          </VariantView>
        }
        title={strings.howMentalHealth}
        hint={strings.seeYourRecord}
        hintVariant="Black01"
        style={styles.row}
      >
        <VariantView variant="BlueBase" style={styles.button}>
          <AppIcon
            icon={rtl ? backEnglishSvg : backArabicSvg}
            size={20}
            variant="WhiteBase"
            variantType="stroke"
          />
        </VariantView>
      </TitledRow>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: corner.box, overflow: 'hidden' },
  row: { padding: across.edge },
  tile: {
    width: width(48),
    height: width(48),
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    width: width(32),
    height: width(32),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
