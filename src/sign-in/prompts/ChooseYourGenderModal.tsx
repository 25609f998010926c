import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { across, corner, down } from '@/foundation/look';
import { height, heightForReAnimated, maxScreenWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { useNoLoginUser } from '@/server/account';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDialog } from '@/ui-kit/sheets/use-dialog';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useSaveAnswer } from './use-save-answer';

interface ChooseYourGenderModalProps {
  showModal: boolean;
  setShowModal: (show: boolean) => void;
}

/** Asks how the patient wants to be addressed. */
export function ChooseYourGenderModal({ showModal, setShowModal }: ChooseYourGenderModalProps) {
  const isGuest = useNoLoginUser();
  const close = () => setShowModal(false);
  const opened = useOpenedSheet({ show: showModal, onClose: close });
  if (isGuest || !opened) return null;
  return (
    <SheetWindow onRequestClose={close}>
      <PromptCard show={showModal} onClose={close} onGone={opened.onCloseAnimationFinished}>
        <GenderQuestion onAnswered={close} />
      </PromptCard>
    </SheetWindow>
  );
}

function GenderQuestion({ onAnswered }: { onAnswered: () => void }) {
  const { isSaving, save, problem } = useSaveAnswer();
  const choose = (gender: 'male' | 'female') => save({ gender }, onAnswered);
  return (
    <>
      <AppText accessibilityRole="header" look="body" strong textAlign="center" style={styles.question}>
        {strings.howCallYou}
      </AppText>
      <View style={styles.options}>
        {isSaving ? (
          <AppSpinner />
        ) : (
          <Row justifyContent="space-between" style={styles.row}>
            <GenderOption face={maleFace} label={strings.halvioMale} onPress={() => choose('male')} />
            <GenderOption face={femaleFace} label={strings.halvioFemale} onPress={() => choose('female')} />
          </Row>
        )}
      </View>
      <ErrorWindow state={problem} />
    </>
  );
}

interface GenderOptionProps {
  face: string;
  label: string;
  onPress: () => void;
}

function GenderOption({ face, label, onPress }: GenderOptionProps) {
  const colors = useColors();
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={[styles.card, { borderColor: colors.Gray01 }]}>
      <AppIcon icon={face} size={40} />
      <AppText look="body" strong textAlign="center">
        {label}
      </AppText>
    </Touchable>
  );
}

const face = (ground: string, hair: string, line: string, shapes: string) =>
  `<svg width="40" height="40" viewBox="0 0 40 40" fill="none">
    <circle cx="20" cy="20" r="20" fill="${ground}"/>${shapes.replaceAll('hair', hair)}
    <path stroke="${line}" stroke-width="2.6" stroke-linecap="round" d="M16.4 19.6v.6M23.6 19.6v.6"/>
    <path stroke="${line}" stroke-width="1.5" stroke-linecap="round" d="M16.8 24.8c1.8 1.8 4.6 1.8 6.4 0"/>
  </svg>`;

const maleFace = face(
  '#C4D0FC',
  '#486DF6',
  '#2F49B8',
  `<path fill="#FFFFFF" d="M11 17c0-5.5 4-9 9-9s9 3.5 9 9v3.5c0 6-4 10.5-9 10.5s-9-4.5-9-10.5z"/>
  <path fill="hair" d="M10.5 19.5c-2-5.5-1-13 9.5-13s11.5 7.5 9.5 13c-.8-2.5-1.3-4-2.5-5.5-4 .6-8.5 0-11.5-2.5-1 3-3.5 4-5 8z"/>`,
);

const femaleFace = face(
  '#FFD5DF',
  '#F28BA8',
  '#B0405F',
  `<path fill="hair" d="M20 5.5c-7.5 0-11.5 5.5-11.5 12.5 0 6-.5 10-2.5 13.5 3.5 5.2 8.5 8.5 14 8.5s10.5-3.3 14-8.5c-2-3.5-2.5-7.5-2.5-13.5 0-7-4-12.5-11.5-12.5z"/>
  <path fill="#FFFFFF" d="M12 18.5c0-5.5 3.5-8.5 8-8.5s8 3 8 8.5v2c0 5.5-3.5 10-8 10s-8-4.5-8-10z"/>`,
);

const coming = { duration: 400 };

interface PromptCardProps {
  show: boolean;
  onClose: () => void;
  onGone: () => void;
  children: ReactNode;
}

/** A card that fades in from below. A swipe down or a tap beside it closes it. */
function PromptCard({ show, onClose, onGone, children }: PromptCardProps) {
  const window = useLiveWindow();
  const place = { width: Math.min(window.width - 32, maxScreenWidth), marginTop: 0.4 * window.height };
  const layer = useRef<View>(null);
  useDialog(layer);

  const presence = useSharedValue(0);
  const pulled = useSharedValue(0);
  useEffect(() => {
    const finish = (isFinished?: boolean) => {
      'worklet';
      if (isFinished && !show) scheduleOnRN(onGone);
    };
    presence.set(withTiming(show ? 1 : 0, coming, finish));
    // oxlint-disable-next-line react/exhaustive-deps -- what to do at the end is no reason to move
  }, [show, presence]);

  const swipe = Gesture.Pan()
    .activeOffsetY(10)
    .onUpdate(({ translationY }) => pulled.set(Math.max(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY + velocityY * 0.2 > heightForReAnimated(100)) scheduleOnRN(onClose);
      else pulled.set(withTiming(0));
    });

  const faded = useAnimatedStyle(() => ({ opacity: presence.get() }));
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateY: pulled.get() + (1 - presence.get()) * 120 }],
  }));
  return (
    <View ref={layer} style={styles.layer}>
      <GestureHandlerRootView style={styles.layer}>
        <Animated.View style={[styles.layer, faded]}>
          <Backdrop onPress={onClose}>
            <View style={styles.shade} />
          </Backdrop>
          <GestureDetector gesture={swipe} touchAction="none">
            <Animated.View accessibilityViewIsModal style={[styles.cardCard, place, moved]}>
              {children}
            </Animated.View>
          </GestureDetector>
        </Animated.View>
      </GestureHandlerRootView>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { marginBottom: height(50) },
  options: { height: height(104), justifyContent: 'center' },
  row: { flex: 1, gap: across.near },
  card: {
    flex: 1,
    minWidth: width(150),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  layer: { flex: 1 },
  shade: { flex: 1, backgroundColor: 'rgba(10, 19, 38, 0.4)' },
  cardCard: {
    alignSelf: 'center',
    padding: 16,
    paddingTop: down.far,
    paddingBottom: down.apart,
    borderRadius: corner.sheet,
    backgroundColor: 'white',
  },
});
