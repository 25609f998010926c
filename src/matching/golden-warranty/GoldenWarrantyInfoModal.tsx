import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { onOpenModalGoldenWarrantyInfo } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { goldenWarrantyIcon } from './icons';

/** Explains the golden guarantee. It stands on every screen whose banner opens it. */
export function GoldenWarrantyInfoModal() {
  const rtl = useRtl();
  const dispatch = useAppDispatch();
  const show = useAppSelector((state) => state.utils.isGoldenWarrantyInfoModalOpen);
  const close = () => dispatch(onOpenModalGoldenWarrantyInfo({ isOpenModal: false }));
  const [start, refund, by, guarantee = '', end] = strings.GoldenWarantyTitle;
  const gold = ['#F49125', '#FFF168'] as const;
  return (
    <Sheet
      state={{ show, onClose: close }}
      title={guarantee}
      action={<ActionButton btnText={strings.ok} onPress={close} />}
    >
      <View style={styles.contents}>
        <LinearGradient
          colors={rtl ? [gold[1], gold[0]] : gold}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.badge}
        >
          <AppIcon icon={goldenWarrantyIcon} size={48} />
        </LinearGradient>
        <AppText look="body" textAlign="center">
          {start} <AppText strong>{refund}</AppText> {by} <AppText strong>{guarantee}</AppText>
          {end}
        </AppText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  contents: { alignItems: 'center', gap: down.apart, paddingVertical: down.edge },
  badge: {
    width: width(80),
    height: width(80),
    borderRadius: width(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
