import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { type Drag, DragHandle } from '@/calls/ongoing-appointment';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { green, outline } from '@/ui-kit/icons/draw';
import { verifiedIdentity } from '@/ui-kit/icons/shapes';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';

const profileIcon = outline(verifiedIdentity, { color: green });

interface PatientProfileSnackBarProps {
  drag: Drag;
  onClose: () => void;
}

/** Asks for the basic profile before the first session. It can be pushed aside until only its handle is in sight. */
export function PatientProfileSnackBar({ drag, onClose }: PatientProfileSnackBarProps) {
  const navigation = useRootNavigation();
  const contents = useOutOfReach(drag.isAside);
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.place}>
      <GestureDetector gesture={drag.pan}>
        <Animated.View style={drag.moving}>
          <VariantView variant="WhiteBase" style={styles.card}>
            <Animated.View ref={contents} style={drag.contents}>
              <Row alignItems="center" style={styles.row}>
                <VariantView variant="Green02" style={styles.disc}>
                  <AppIcon icon={profileIcon} size={24} />
                </VariantView>
                <View style={styles.texts}>
                  <AppText look="text" strong>
                    {strings.aboutYou}
                  </AppText>
                  <AppText look="note" variant="GrayBase">
                    {strings.aboutYouHint}
                  </AppText>
                </View>
                <Touchable onPress={drag.unlessDragged(() => navigation.navigate('to-patient-questions'))}>
                  <VariantView variant="BlueBase" style={styles.button}>
                    <AppText look="note" strong variant="white" textAlign="center">
                      {strings.answerNow}
                    </AppText>
                  </VariantView>
                </Touchable>
                <AppPressableIcon type="close" onPress={drag.unlessDragged(onClose)} />
              </Row>
            </Animated.View>
          </VariantView>
          <DragHandle drag={drag} label={strings.aboutYou} iconSize={32} corner={corner.box} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const DISC = height(48);

const styles = StyleSheet.create({
  place: { padding: across.edge, pointerEvents: 'box-none' },
  card: {
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
    ...lift.menu,
  },
  row: { gap: across.near },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: down.tight },
  button: {
    minHeight: TOUCH,
    minWidth: width(72),
    borderRadius: corner.field,
    justifyContent: 'center',
    paddingHorizontal: across.near,
  },
});
