import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { CustomerServiceSvg } from '@/ui-kit/icons/contact';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallContext } from '../call-context';

/** Whom the patient talks with: the consultant of the held call, or customer service. */
export function useOtherSide() {
  const { isFromAdmin, adminUid, adminAnimation, consultantUid, consultantAnimation } = useCallContext();
  const appointment = useAppSelector((state) => state.callAppointment.appointment);
  return isFromAdmin
    ? { name: strings.customerService, party: adminUid, level: adminAnimation, endMessage: '' }
    : {
        name: appointment?.consultantName ?? '',
        party: consultantUid,
        level: consultantAnimation,
        endMessage: appointment?.endMessage ?? '',
      };
}

/** The style gives size and shape. */
export function OtherSidePicture({ style }: { style: StyleProp<ViewStyle> }) {
  const { isFromAdmin } = useCallContext();
  const appointment = useAppSelector((state) => state.callAppointment.appointment);
  if (isFromAdmin) {
    return (
      <VariantView variant="Blue03" style={[style, styles.centred]}>
        <AppIcon icon={CustomerServiceSvg} size={48} variant="BlueBase" variantType="stroke" />
      </VariantView>
    );
  }
  return (
    <ImageWithBlurhash
      imageUri={appointment?.consultantImage ?? undefined}
      blurhash={appointment?.consultantImageHash}
      resizeMode="cover"
      imageStyle={style}
    />
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
