/*
 * Renders controls, rows, pagers and headers with made-up values, one group at a time, chosen by
 * `part` in the query. Each group keeps its own state and hands it back to the controls, so a
 * press or a drag shows its effect at once. Animated pieces are tied together by Reanimated shared
 * values instead, which change without a React render. Actions that have nothing to show write to
 * the console.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { emailSvg } from '@/ui-kit/icons/contact';
import { cancelRequest, moreDots } from '@/ui-kit/icons/marks';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { Slider } from '@/ui-kit/inputs/Slider';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppList } from '@/ui-kit/lists/AppList';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { PatientProfileItem } from '@/ui-kit/rows/PatientProfileItem';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { SearchSheet } from '@/ui-kit/sheets/SearchSheet';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * The language is looked up at each call, not when the module loads, so calls belong inside a
 * render. A constant at module level would keep the language of the moment it was made.
 */
const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);
/**
 * The arrow for going on points to where reading ends: left in Arabic, right in English.
 */
const chevron = () => text(arrowRight, arrowLeft);
const part = new URLSearchParams(location.search).get('part') ?? 'inputs';
/**
 * The functions are declared further down, which works because function declarations are hoisted;
 * components written as `const` arrows couldn't be listed here.
 */
const parts: Record<string, () => React.ReactNode> = {
  inputs: Inputs,
  rows: Rows,
  pages: Pages,
  header: Header,
};
/**
 * This container has a ref of its own, not the app's shared `navigationRef`.
 */
const navigation = createNavigationContainerRef();

/** One part at a time: ?section=pieces&part=rows */
export function PiecesSection() {
  // The `!` only quiets the type check, so `part` must be one of the keys above. The lookup has a
  // capital name because JSX takes a lower-case tag for a built-in element.
  const Part = parts[part]!;
  return (
    <NavigationContainer ref={navigation}>
      <Part />
    </NavigationContainer>
  );
}

/**
 * Every control here is controlled: it shows the value held in this component and changes only
 * through its setter. The headings above the sliders print the same state, which makes a wrong or
 * missing callback easy to spot.
 */
function Inputs() {
  const [age, setAge] = useState(30);
  // A pair gives the slider two ends, and therefore two labels. Both starting ends lie on a step
  // of 10 counted from the minimum of 50: 100 is 5 steps up and 320 is 27.
  const [budget, setBudget] = useState<readonly [number, number]>([100, 320]);
  const [second, setSecond] = useState(12);
  // The radio rows and the choice cards share this index, so choosing the second row also marks
  // the second card. That works as long as both groups have the same number of entries.
  const [who, setWho] = useState(0);
  const [isOn, setIsOn] = useState(true);
  // An index into `orders`, which is rebuilt in the current language at each render; the index
  // stays right where a stored label would not.
  const [order, setOrder] = useState(0);
  // Holds what SearchField last handed to `onSearch`, and the line under the field prints it, so
  // the effect of `delay` can be seen.
  const [found, setFound] = useState('');
  const orders = [text('Newest first', 'الأحدث أولًا'), text('Oldest first', 'الأقدم أولًا')];
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <SearchField placeholder={text('Search for a city', 'ابحث عن مدينة')} delay={500} onSearch={setFound} />
      <AppText look="note">{`→ ${found}`}</AppText>
      <AppText look="text" strong>{`${text('Age', 'العمر')}: ${age}`}</AppText>
      <Slider minimum={18} maximum={90} value={age} onChange={setAge} label={text('Age', 'العمر')} />
      <AppText look="text" strong>{`${text('Budget', 'الميزانية')}: ${budget.join(' – ')}`}</AppText>
      <Slider
        minimum={50}
        maximum={450}
        step={10}
        value={budget}
        onChange={setBudget}
        label={[text('Least', 'الأدنى'), text('Most', 'الأعلى')]}
        textOf={(amount) => `${amount} ${text('riyals', 'ريال')}`}
      />
      <AppText look="text" strong>{`${text('Position', 'الموضع')}: ${second}`}</AppText>
      <VariantView variant="Blue03">
        <Slider
          isBare
          isFromLeft
          maximum={60}
          value={second}
          onChange={setSecond}
          label={text('Position', 'الموضع')}
        />
      </VariantView>
      <View accessibilityRole="radiogroup" aria-label={text('For whom', 'لمن الجلسة')}>
        {[text('Myself', 'لي'), text('A relative', 'لأحد أقاربي')].map((label, index) => (
          <RadioRow
            key={label}
            label={label}
            explanation={index ? text('We ask for the name next.', 'سنسألك عن الاسم بعد ذلك.') : undefined}
            marksFirst={index === 1}
            isChosen={who === index}
            onPress={() => setWho(index)}
          />
        ))}
      </View>
      <View accessibilityRole="radiogroup" aria-label={text('Sleep', 'النوم')} style={{ gap: down.near }}>
        {[text('I sleep well', 'أنام جيدًا'), text('I wake up at night', 'أستيقظ ليلًا')].map(
          (label, index) => (
            <ChoiceCard
              key={label}
              label={label}
              hint={index ? text('More than twice a week', 'أكثر من مرتين في الأسبوع') : undefined}
              isChosen={who === index}
              onPress={() => setWho(index)}
            />
          ),
        )}
      </View>
      <Row alignItems="center" justifyContent="space-between">
        <AppText look="body">{text('Hide my name', 'إخفاء اسمي')}</AppText>
        <ToggleSwitch isOn={isOn} onToggle={setIsOn} label={text('Hide my name', 'إخفاء اسمي')} />
      </Row>
      <Row alignItems="center" justifyContent="space-between">
        <Menu
          label={text('Order', 'الترتيب')}
          button={
            <AppText look="note" strong variant="BlueBase">
              {orders[order]}
            </AppText>
          }
        >
          {orders.map((label, index) => (
            <MenuItem key={label} label={label} isChosen={order === index} onPress={() => setOrder(index)} />
          ))}
        </Menu>
        <Menu label={text('More', 'المزيد')} button={<AppIcon icon={moreDots} />}>
          <MenuItem
            icon={<AppIcon icon={cancelRequest} size={20} />}
            variant="RedBase"
            label={text('Cancel the order', 'إلغاء الطلب')}
            onPress={() => console.log('cancelled')}
          />
        </Menu>
      </Row>
    </ScrollView>
  );
}

/**
 * The rows differ in what they are given: a small and a large count, a text to copy, a value at
 * the side, and a title too long for one line next to a button. Keep that spread when changing
 * them, since each covers another layout of the same component.
 */
function Rows() {
  // Two arrows, so that `press('wallet')` in the JSX only builds a handler. With a single one the
  // message would be logged during the render and the row would get undefined.
  const press = (name: string) => () => console.log(`pressed ${name}`);
  return (
    <View style={{ paddingTop: down.far }}>
      <PatientProfileItem
        firstSvg={emailSvg}
        firstText={text('Support tickets', 'تذاكر الدعم')}
        numberOverSvg={3}
        secondSvg={chevron()}
        btnAction={press('tickets')}
      />
      <RowSeparator />
      <PatientProfileItem
        notification
        firstText={text('Notifications', 'الإشعارات')}
        numberOverSvg={120}
        secondSvg={chevron()}
        btnAction={press('notifications')}
      />
      <RowSeparator />
      <PatientProfileItem
        firstSvg={emailSvg}
        firstText={text('My number', 'رقمي')}
        secondText="HV-20418"
        textToCopy="HV-20418"
      />
      <RowSeparator marginValue={12} />
      <PatientProfileItem
        firstSvg={emailSvg}
        firstText={text('Wallet', 'المحفظة')}
        textSideValue={text('150 riyals', '150 ريال')}
        secondSvg={chevron()}
        btnAction={press('wallet')}
      />
      <RowSeparator />
      <PatientProfileItem
        firstSvg={emailSvg}
        firstText={text(
          'A title that is much too long for one line of a row',
          'عنوان أطول بكثير من أن يتسع له سطر واحد في القائمة',
        )}
        btnText={text('Verify', 'تحقق')}
        btnAction={press('verify')}
      />
    </View>
  );
}

const faces = ['😞', '🙁', '😐', '🙂', '😄'];
/**
 * The names are Arabic in either language, and the search sheet filters them by plain `includes`:
 * جد leaves only جدة, while a search in Latin letters leaves an empty list.
 */
const cities = ['الرياض', 'جدة', 'مكة', 'الدمام', 'أبها', 'تبوك', 'حائل'];

/**
 * Shows a snapping row and the sheets that open over a page. The two `useSheet` states are opened
 * by their buttons and passed whole to their sheets, while the permission modal is driven by a
 * plain string.
 */
function Pages() {
  // The link between the tall sheet and the page: Sheet takes it as `animatedValue` and
  // RecedingPage as `behind`. Both must get the same shared value, or the page would know nothing
  // of the sheet.
  const rise = useSharedValue(0);
  // Counted from 0, so 2 is the middle of the five faces and the line below reads 3 / 5.
  const [face, setFace] = useState(2);
  const steps = useSheet();
  const search = useSheet();
  // One state is both the kind of permission to ask for and the sign that the modal is open.
  // `setShow` ignores its argument and puts back the starting value, so any call of it closes the
  // modal.
  const [asksFor, setAsksFor] = useState('');
  return (
    <RecedingPage behind={rise} style={styles.column}>
      <SnappingRow
        items={faces}
        itemWidth={width(160)}
        index={face}
        onChoose={setFace}
        label={text('How do you feel?', 'كيف تشعر؟')}
        textOf={(item) => item}
        renderItem={(item, index, position) => <Face face={item} index={index} position={position} />}
      />
      <AppText look="note" textAlign="center">{`${face + 1} / ${faces.length}`}</AppText>
      <ActionButton btnText={text('Questions', 'الأسئلة')} onPress={() => steps.open()} />
      <ActionButton kind="secondary" btnText={text('City', 'المدينة')} onPress={() => search.open()} />
      <ActionButton
        kind="secondary"
        btnText={text('Microphone', 'الميكروفون')}
        onPress={() => setAsksFor('mic')}
      />
      <Sheet isTall state={steps} title={text('Questions', 'الأسئلة')} animatedValue={rise}>
        <Questions />
      </Sheet>
      <SearchSheet state={search} title={text('City', 'المدينة')} placeholder={text('Search', 'ابحث')}>
        {(wanted) => (
          <AppList
            data={cities.filter((city) => city.includes(wanted))}
            keyExtractor={(city) => city}
            renderItem={({ item }) => (
              <AppText look="body" style={{ paddingVertical: down.edge }}>
                {item}
              </AppText>
            )}
          />
        )}
      </SearchSheet>
      <PermissionModal show={asksFor !== ''} setShow={() => setAsksFor('')} type={asksFor} />
    </RecedingPage>
  );
}

/**
 * `index` is the face's own place and `position` the row's, which may lie between two faces during
 * a drag. The style follows the shared value, so the faces change size without a render for each
 * frame.
 */
function Face({ face, index, position }: { face: string; index: number; position: SharedValue<number> }) {
  const size = useAnimatedStyle(() => {
    // The distance from the middle, capped at one place. Without the cap a face three places away
    // would get a scale of 1 - 1.8 = -0.8 and be drawn mirrored.
    const away = Math.min(1, Math.abs(position.get() - index));
    // The chosen face has opacity 1 and scale 1. At position 2.5, faces 2 and 3 are both 0.5 away
    // and get 0.8 and 0.7; a face one place or more away stays at 0.6 and 0.4.
    return { opacity: 1 - 0.4 * away, transform: [{ scale: 1 - 0.6 * away }] };
  });
  return (
    <Animated.View style={[{ alignItems: 'center' }, size]}>
      <AppText size={96}>{face}</AppText>
    </Animated.View>
  );
}

/**
 * Three questions in a row of pages, where an answer opens the way forward. Swiping back is
 * accepted at any time, swiping on only when the current question has its answer; a refused swipe
 * leaves `index` as it was. The Next button keeps the same rule through `enabled`, so a change to
 * one needs the other.
 */
function Questions() {
  // The question shown, from 0 to 2. The progress line adds one before dividing, so the first
  // question already shows a third and the last one a full line. Next is capped at 2, so on the
  // last page it does nothing.
  const [index, setIndex] = useState(0);
  // Keyed by question number, with no entry until it is answered. Each answer is added to a copy,
  // which keeps the earlier ones when the patient goes back.
  const [answers, setAnswers] = useState<Record<number, boolean>>({});
  return (
    <View style={{ flex: 1 }}>
      <ProgressLine progress={(index + 1) / 3} label={text('Questions', 'الأسئلة')} />
      <PageRow
        index={index}
        onSwipe={(next) => (next < index || answers[index] ? setIndex(next) : undefined)}
      >
        {[0, 1, 2].map((at) => (
          <Page key={at} takesFocus isActive={at === index}>
            <View style={styles.column}>
              <AppText look="headline">{`${text('Question', 'السؤال')} ${at + 1}`}</AppText>
              <RadioRow
                gestureHandler
                label={text('Yes', 'نعم')}
                isChosen={answers[at] === true}
                onPress={() => setAnswers({ ...answers, [at]: true })}
              />
              <ActionButton
                enabled={answers[at] === true}
                btnText={text('Next', 'التالي')}
                onPress={() => setIndex(Math.min(2, at + 1))}
              />
            </View>
          </Page>
        ))}
      </PageRow>
    </View>
  );
}

/**
 * Three forms of the wallet header, the middle one moved by hand: the slider stands in for a
 * scrolling list and writes its value to `position`. Its range from 0 to 100 matches the header's
 * `inputRange`, so its two ends are the two ends of the animation.
 */
function Header() {
  const position = useSharedValue(0);
  // The same number as `position`, kept in React state because the slider needs a plain value to
  // show. Both start at 0 and must change together.
  const [far, setFar] = useState(0);
  return (
    <VariantView variant="BlueBase" style={{ flex: 1, gap: height(48) }}>
      <WalletDetailsHeader showHello totalwallet={150.5} />
      <WalletDetailsHeader
        headerTitle={text('Invoices', 'الفواتير')}
        animatedValue={position}
        inputRange={[0, 100]}
      />
      <WalletDetailsHeader reverseColor headerTitle={text('Files', 'الملفات')} />
      <Slider
        maximum={100}
        value={far}
        onChange={(value) => {
          // Renders again, which moves the slider's thumb.
          setFar(value);
          // Reaches the header without a render, as a scroll position would.
          position.set(value);
        }}
        label="collapse"
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({ column: { padding: across.edge, gap: down.edge } });
