import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { recordedAs, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { AppList } from '@/ui-kit/lists/AppList';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDialog } from '@/ui-kit/sheets/use-dialog';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { clipped } from '@/ui-kit/view/clipped';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TextButton } from '../login/TextButton';
import { type Country } from './country';
import { CountryFlag } from './CountryFlag';
import { type NationaltyRecord } from './nationalties';
import { searchCountries, useCountries } from './use-countries';

export interface CountryPickerModalProps {
  show: boolean;
  /** Called with the chosen country. The picker stays open until the host clears `show`. */
  Setselectet: (country: Country) => void;
  /** Called by the close icon and the phone's back key. */
  onClosePanel: () => void;
  /** Some hosts pass a heading, which is ignored. */
  label?: unknown;
  title?: unknown;
}

/** Lists the countries whose phone numbers the service accepts. */
export function CountryPickerModal({ show, Setselectet, onClosePanel }: CountryPickerModalProps) {
  const opened = useOpenedSheet({ show, onClose: onClosePanel });
  if (!opened) return null;
  return (
    <SheetWindow onRequestClose={onClosePanel}>
      <SlidingPage show={show} onPressBeside={onClosePanel} onGone={opened.onCloseAnimationFinished}>
        <CountryList onCountry={Setselectet} onClose={onClosePanel} />
      </SlidingPage>
    </SheetWindow>
  );
}

interface CountryListProps {
  onCountry: (country: Country) => void;
  onClose: () => void;
}

function CountryList({ onCountry, onClose }: CountryListProps) {
  const language = useLang();
  const { bottom } = useCustomInsets();
  const keyboard = useKeyboardHeight();
  const { countries, isLoading, hasFailed, tryAgain } = useCountries();
  const [text, setText] = useState('');
  const list = useRef<ListHandle>(null);
  const search = (wanted: string) => {
    setText(wanted);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const choose = ({ alpha_2_code, dial_code, names }: NationaltyRecord) => {
    const name = names[language];
    report(signInEvents.countryChosen, { name });
    onCountry({ cca2: alpha_2_code, callingCode: [dial_code.slice(1)], name });
  };

  return (
    <View style={styles.column}>
      <VariantView variant="Gray01" style={styles.bar} />
      <ModalHeader title={strings.country_Region} onClose={onClose} />
      <SearchField autoCorrect placeholder={strings.searchACountry} onSearch={search} style={styles.search} />
      <View {...recordedAs('Country_Selected')} style={styles.list}>
        <AppList
          ref={list}
          data={searchCountries(countries, text)}
          renderItem={({ item }) => <CountryItem country={item} onPress={() => choose(item)} />}
          keyExtractor={({ alpha_2_code }) => alpha_2_code}
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: Math.max(keyboard, bottom) + down.edge }}
          ListNoDataComponent={
            isLoading || hasFailed ? null : (
              <AppText look="text" variant="GrayBase" textAlign="center" style={styles.nothing}>
                {strings.signInNoCountry}
              </AppText>
            )
          }
          ListFooterComponent={
            <>
              {isLoading ? <AppSpinner /> : null}
              {hasFailed ? (
                <LiveView role="alert" style={styles.failure}>
                  <AppText look="text" variant="GrayBase" textAlign="center">
                    {strings.signInCountriesFailed}
                  </AppText>
                  <TextButton label={strings.tryAgain} onPress={tryAgain} />
                </LiveView>
              ) : null}
            </>
          }
        />
      </View>
    </View>
  );
}

interface CountryRowProps {
  country: NationaltyRecord;
  onPress: () => void;
}

function CountryItem({ country, onPress }: CountryRowProps) {
  const language = useLang();
  const textAlign = useRtl() ? 'right' : 'left';
  const name = country.names[language];
  // Without this mark a plus sign would stand behind the digits in Arabic.
  const code = `\u200e${country.dial_code}`;
  const letters = { size: 17, weight: '400', forcedArabic: true, allowFontScaling: true } as const;
  return (
    <Touchable activeOpacity={0.5} aria-label={`${name} ${code}`} onPress={onPress}>
      <Row alignItems="center" style={styles.row}>
        <CountryFlag cca2={country.alpha_2_code} />
        <AppText {...letters} textAlign={textAlign} style={styles.name}>
          {name}
        </AppText>
        <AppText {...letters} variant="fontGrey">
          {code}
        </AppText>
      </Row>
    </Touchable>
  );
}

/** Most of the movement happens in the first third. */
const slide = { duration: isIos ? 300 : 1000, easing: Easing.out(isIos ? Easing.cubic : Easing.exp) };

interface SlidingPageProps {
  show: boolean;
  onPressBeside: () => void;
  onGone: () => void;
  children: ReactNode;
}

/** A white page that comes in from the side where reading begins, or on iOS from below. */
function SlidingPage({ show, onPressBeside, onGone, children }: SlidingPageProps) {
  const rtl = useRtl();
  const window = useLiveWindow();
  const layer = useRef<View>(null);
  useDialog(layer);

  /** -1 before it comes in, 0 in place, 1 when it has left. */
  const way = useSharedValue(-1);
  useEffect(() => way.set(withTiming(show ? 0 : 1, slide)), [show, way]);
  useAnimatedReaction(
    () => way.get() > 0.995,
    (hasLeft, hadLeft) => {
      if (hasLeft && !hadLeft) scheduleOnRN(onGone);
    },
  );

  const backdrop = useAnimatedStyle(() => ({
    opacity: interpolate(way.get(), [-1, 0, 1], [0, 0.4, 0], Extrapolation.CLAMP),
  }));
  const page = useAnimatedStyle(() => {
    if (isIos) return { transform: [{ translateY: Math.abs(way.get()) * window.height }] };
    return { transform: [{ translateX: way.get() * (rtl ? -window.width : window.width) }] };
  }, [rtl, window.width, window.height]);

  return (
    <View ref={layer} style={styles.layer}>
      <Backdrop onPress={onPressBeside}>
        <AnimatedVariantView variant="BlackBase" style={[StyleSheet.absoluteFill, backdrop]} />
      </Backdrop>
      <Animated.View accessibilityViewIsModal style={[styles.page, page]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { ...phoneWidth, flex: 1 },
  bar: {
    width: '10%',
    height: height(6),
    borderRadius: corner.round,
    marginVertical: height(10),
    alignSelf: 'center',
  },
  search: { margin: across.edge, marginTop: down.close, marginBottom: down.close },
  list: { flex: 1, paddingHorizontal: across.edge },
  failure: { paddingVertical: down.apart },
  nothing: { paddingVertical: height(48) },
  row: { minHeight: height(52), gap: across.near, paddingVertical: down.close },
  name: { flex: 1 },
  layer: { flex: 1, ...clipped },
  page: {
    flex: 1,
    marginTop: 50,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: 'white',
  },
});
