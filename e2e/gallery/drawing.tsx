/*
 * Shows the basic drawing pieces of the UI kit in one long section: headers, text, buttons,
 * spinner, tooltip, phone numbers and tab bars, several of them in more than one state. The
 * section picks its wording by the current language and passes it down to small groups with a
 * caption. Headers and tab bars get hand-built navigation objects, so they can be drawn without a
 * navigator around them. Three local flags make the switch, the tooltip and one loading button
 * respond to presses.
 */
import { NavigationContext } from '@react-navigation/native';
import { useState, type ComponentProps, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { NumberItem } from '@/ui-kit/button/NumberItem';
import { GapH16, GapH24, GapH8, GapW12 } from '@/ui-kit/gaps';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { AppTabBar, type AppTabBarProps } from '@/ui-kit/tabs/AppTabBar';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Column } from '@/ui-kit/view/Column';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * Taken from the provider's own prop, with null and undefined removed, so the type follows the
 * library.
 */
type Navigation = NonNullable<ComponentProps<typeof NavigationContext.Provider>['value']>;
/**
 * Builds a navigation object with just four members. The cast through unknown hides the rest from
 * the type checker, so a component in these headers that calls another member, such as navigate,
 * would fail at run time.
 */
const navigationWith = (canGoBack: boolean) =>
  ({
    // A fixed answer, which lets the section draw headers both with and without a screen to go
    // back to.
    canGoBack: () => canGoBack,
    // Does nothing, so pressing a back control leaves the section in place.
    goBack() {},
    isFocused: () => true,
    // Returns a function because callers expect an unsubscribe to run in their effect cleanup;
    // returning nothing would break them on unmount.
    addListener: () => () => {},
  }) as unknown as Navigation;

/**
 * Both languages must keep the same keys, since the section reads them without a fallback. The
 * tabs need two distinct titles, because TabBar uses them as keys.
 */
const texts = {
  en: {
    title: 'Session details',
    long: 'A title that is much longer than the room between the two ends',
    name: 'Dr Sarah Al-Otaibi',
    role: 'Clinical psychologist · 12 years',
    about: 'Anxiety, sleep and grief. Sessions by video, voice or chat, in Arabic and English.',
    book: 'Book a session',
    sending: 'Sending',
    later: 'Not now',
    remove: 'Delete account',
    tabs: ['Ongoing', 'Closed'],
  },
  ar: {
    title: 'تفاصيل الجلسة',
    long: 'عنوان أطول بكثير من المساحة المتاحة بين طرفي الشاشة في هذا الهاتف',
    name: 'د. سارة العتيبي',
    role: 'أخصائية نفسية إكلينيكية · 12 سنة',
    about: 'القلق والنوم والحزن. جلسات بالفيديو أو الصوت أو المحادثة، بالعربية والإنجليزية.',
    book: 'احجز جلسة',
    sending: 'جارٍ الإرسال',
    later: 'ليس الآن',
    remove: 'حذف الحساب',
    tabs: ['الحالية', 'المنتهية'],
  },
};

/**
 * Puts a grey caption above its children; the horizontal padding comes from here, so the children
 * need none of their own.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <AppText variant="GrayBase" size={13} weight="500">
        {title}
      </AppText>
      <GapH8 />
      {children}
    </View>
  );
}

/**
 * Draws the tab bar frozen at a given page, which may be a fraction to show the moment between two
 * tabs.
 */
function TabBar({ page, titles }: { page: number; titles: string[] }) {
  // The title doubles as route key, and the descriptors and unread counts are looked up by the
  // same string. Two equal titles would collapse into one entry in both.
  const routes = titles.map((name) => ({ key: name, name }));
  // The position keeps the fraction while the index must be whole: page 0.5 gives position 0.5 and
  // index 1, as Math.round takes halves up. The object returned by emit carries no
  // defaultPrevented flag, and navigate does nothing, so a press cannot move the bar. The unread
  // counts are 12 for the first title and 3 for the second.
  const props = {
    state: { index: Math.round(page), routes },
    descriptors: Object.fromEntries(titles.map((title) => [title, { options: { title } }])),
    navigation: { emit: () => ({}), navigate() {} },
    position: new Animated.Value(page),
    unreadMessagesCount: { [titles[0] ?? '']: 12, [titles[1] ?? '']: 3 },
  } as unknown as AppTabBarProps;
  // The box has a fixed height with its content at the bottom edge, leaving room above the bar
  // inside the box.
  return (
    <View style={styles.bar}>
      <AppTabBar {...props} />
    </View>
  );
}

export function DrawingSection() {
  const colors = useColors();
  const [on, setOn] = useState(false);
  // Starts as true, so the tooltip is asked to show on the first render; pressing the A1B2 button
  // flips it.
  const [copied, setCopied] = useState(true);
  // Becomes true on the first press and nothing here sets it back, so that button keeps its
  // loading state until the section is mounted again. Its neighbour on the right is loading from
  // the start, for comparison.
  const [loading, setLoading] = useState(false);
  const text = texts[strings.getLanguage()];
  // Shared by the small buttons. It is spread first, so a prop written after it wins: the first
  // button in that row turns its icon back on with hideSvgIcon={false}.
  const small = {
    hideSvgIcon: true,
    textColor: colors.WhiteBase,
    backgroundColor: colors.BlueBase,
    loadingBackgroundColor: colors.BlueBase,
    loadingBtnColor: colors.WhiteBase,
  };

  // The first two headers sit under a navigation that can go back, the third under one that
  // cannot. The providers wrap the headers alone, so nothing further down sees these objects.
  return (
    <View style={{ backgroundColor: colors.WhiteBase }}>
      <NavigationContext.Provider value={navigationWith(true)}>
        <AppHeader title={text.title} secondIconComponent={<AppIcon icon={blackShareIcon} />} />
        <AppHeader title={text.long} />
      </NavigationContext.Provider>
      <NavigationContext.Provider value={navigationWith(false)}>
        <AppHeader title={text.title} hideBorder style={{ backgroundColor: colors.Gray02 }} />
      </NavigationContext.Provider>

      <Group title="Row, Column, AppText">
        <VariantView borderVariant="Gray01" style={styles.card}>
          <Row alignItems="center">
            <VariantView variant="Blue03" style={styles.portrait} />
            <GapW12 />
            <Column style={styles.grow}>
              <AppText size={17} weight="600">
                {text.name}
              </AppText>
              <AppText size={13} variant="GrayBase">
                {text.role}
              </AppText>
            </Column>
          </Row>
          <GapH16 />
          <AppText size={15} variant="Black01" style={{ lineHeight: height(24) }}>
            {text.about}
          </AppText>
        </VariantView>
        <GapH16 />
        <Row justifyContent="space-between">
          {(['300', '400', '500', '600', '700', '900'] as const).map((weight) => (
            <AppText key={weight} size={20} weight={weight}>
              Aa أب
            </AppText>
          ))}
        </Row>
      </Group>

      <Group title="AppButton">
        <ActionButton btnText={text.book} />
        <GapH8 />
        <ActionButton enabled={false} btnText={text.book} />
        <GapH8 />
        <ActionButton isLoading btnText={text.book} loadingBtnText={text.sending} />
        <GapH8 />
        <ActionButton kind="secondary" btnText={text.later} />
        <GapH8 />
        <ActionButton kind="destructive" btnText={text.remove} />
        <GapH16 />
        <Row alignItems="center" justifyContent="space-between">
          <AppButton {...small} enabled hideSvgIcon={false} btnText={text.later} btnStyle={styles.small} />
          <AppButton
            {...small}
            enabled
            isLoading={loading}
            onPress={() => setLoading(true)}
            btnText={text.later}
            btnStyle={styles.small}
          />
          <AppButton {...small} enabled isLoading btnText={text.later} btnStyle={styles.small} />
        </Row>
      </Group>

      <Group title="AppSpinner, AppToolTip, AnimatedColorView, AnimatedScalableButton">
        <GapH24 />
        <Row alignItems="center" justifyContent="space-between">
          <AppSpinner />
          <AppSpinner size={24} variant="GreenBase" />
          <View>
            <AppToolTip show={copied} />
            <AppButton
              {...small}
              enabled
              btnText="A1B2"
              btnStyle={styles.small}
              onPress={() => setCopied(!copied)}
            />
          </View>
          <AnimatedScalableButton aria-label="Switch" onPress={() => setOn(!on)}>
            <AnimatedColorView
              state={on}
              colorRange={[colors.Gray01, colors.GreenBase]}
              style={styles.switch}
            >
              <AppText textAlign="center">{on ? 'on' : 'off'}</AppText>
            </AnimatedColorView>
          </AnimatedScalableButton>
        </Row>
      </Group>

      <Group title="NumberItem">
        <NumberItem number={{ nameAr: 'مركز الطوارئ', nameEn: 'Emergency centre', number: 937 }} />
        <NumberItem
          number={{
            nameAr: 'الخط الساخن لدعم الصحة النفسية والاستشارات الأسرية في جميع المناطق',
            nameEn: 'Helpline for mental health support and family counselling in all regions',
            number: '+966 920 033 360',
          }}
        />
      </Group>

      <Group title="AppTabBar">
        <TabBar page={0} titles={text.tabs} />
        <TabBar page={0.5} titles={text.tabs} />
        <TabBar page={1} titles={text.tabs} />
      </Group>
    </View>
  );
}

/**
 * The portrait uses width() for both sides, because mixing in height() could scale them
 * differently and turn the circle into an oval; its radius is half the side.
 */
const styles = StyleSheet.create({
  group: { paddingHorizontal: width(16), paddingTop: height(24) },
  card: { borderWidth: 1, borderRadius: 8, padding: width(16) },
  portrait: { width: width(48), height: width(48), borderRadius: width(24) },
  grow: { flex: 1 },
  small: { borderRadius: 8, paddingHorizontal: width(8), paddingVertical: height(4) },
  switch: { width: width(56), borderRadius: 8, paddingVertical: height(8) },
  bar: { height: height(80), width: '100%', justifyContent: 'flex-end' },
});
