import { type RefObject, useRef } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { heightForReAnimated, useCustomInsets } from '@/foundation/sizing';
import { type CurrentAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { pictureOfView } from '@/platform/picture-of-view';
import { share } from '@/platform/share';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface AppointmentDetailsHeaderProps {
  appointment: CurrentAppointment;
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
  /** What a shared picture shows. */
  viewShotRef: RefObject<View | null>;
}

/** While the page is scrolled, the number of the session takes the place of the title. */
export function AppointmentDetailsHeader(props: AppointmentDetailsHeaderProps) {
  const { appointment, translationY, viewShotRef } = props;
  const { ongoingCallHeaderHeight, top } = useCustomInsets();
  const { white } = useColors();
  const isSharing = useRef(false);
  usePageTitle(strings.appointmentDetails);

  const title = useAnimatedStyle(() => {
    const points = [heightForReAnimated(100), heightForReAnimated(171)];
    return { opacity: interpolate(translationY.get(), points, [1, 0], Extrapolation.CLAMP) };
  });
  const number = useAnimatedStyle(() => {
    const way = heightForReAnimated(171);
    const offset = translationY.get();
    return {
      opacity: interpolate(offset, [heightForReAnimated(100), way], [0, 1], Extrapolation.CLAMP),
      transform: [{ translateY: interpolate(offset, [0, way], [way, 0], Extrapolation.CLAMP) }],
    };
  });

  const sharePicture = async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    try {
      await share({ file: await pictureOfView(viewShotRef, 'halvio-session') });
    } catch {
      // The patient sees that nothing was shared, and can press again.
    }
    isSharing.current = false;
  };

  return (
    <Row
      variant="BlueBase"
      alignItems="center"
      justifyContent="space-between"
      style={[styles.header, { paddingTop: down.edge + (ongoingCallHeaderHeight ? 0 : top) }]}
    >
      <BackComponent colorFont={white} />
      <View style={styles.titles}>
        <AppText animated accessibilityRole="header" {...centred} style={title as TextStyle}>
          {strings.appointmentDetails}
        </AppText>
        <AppText animated aria-hidden {...centred} style={[styles.number, number as TextStyle]}>
          {appointment.uniqueID}
        </AppText>
      </View>
      <AppPressableIcon
        icon={blackShareIcon}
        svgProps={{ stroke: white }}
        touchableProps={{ accessibilityLabel: strings.shareAppointment, hitSlop: 20 }}
        onPress={() => void sharePicture()}
      />
    </Row>
  );
}

const centred = {
  look: 'body',
  strong: true,
  variant: 'WhiteBase',
  textAlign: 'center',
  numberOfLines: 1,
} as const;

const styles = StyleSheet.create({
  header: { paddingHorizontal: across.edge, paddingBottom: down.edge, zIndex: 1 },
  titles: { flex: 1, marginHorizontal: across.near },
  number: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
