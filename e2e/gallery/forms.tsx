/*
 * Shows the form and list side of the UI kit one part at a time, with the part named in the
 * address. The exported section looks that name up in a table and mounts the component found there
 * as the one screen of a stack navigator. A single array of made-up people, built when the module
 * loads, feeds the filled list, the collapsing page and the sliding panel. Loading is imitated
 * with timers of 900 milliseconds, and bilingual wording goes through one helper that reads the
 * language at the time of the call.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState, type ComponentType, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ScrollableContainer } from '@/ui-kit/collapsing/ScrollableContainer';
import { ScrollingHeader } from '@/ui-kit/collapsing/ScrollingHeader';
import { emailInfoSvg, phoneSvg, userSvg, DownArrowSvg, birthDateIcon } from '@/ui-kit/icons';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppInputButton } from '@/ui-kit/inputs/AppInputButton';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { AppList } from '@/ui-kit/lists/AppList';
import { AppListSelector } from '@/ui-kit/lists/AppListSelector';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { EmptyComponent } from '@/ui-kit/states/EmptyComponent';
import { ErrorComponent } from '@/ui-kit/states/ErrorComponent';
import { HandledError } from '@/ui-kit/states/HandledError';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { Column } from '@/ui-kit/view/Column';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/**
 * Inside a component the language is read again on each render. In a module-level value such as
 * people it is read once, so the language must be set before this module is loaded.
 */
const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);
const query = new URLSearchParams(location.search);

/**
 * The fields hold real state and can be typed in, but nothing is validated or saved. Starting
 * values made with text() stay in the language of the first render.
 */
function Inputs() {
  const [name, setName] = useState(text('Sara Al Harbi', 'سارة الحربي'));
  const [phone, setPhone] = useState('');
  // An incomplete address to go with the error shown below. That message is fixed and does not
  // depend on what is typed.
  const [email, setEmail] = useState('sara@example');
  const [isAgreed, setIsAgreed] = useState(true);
  // The selection is a separate object without an emoji, tied to the Sleep topic by its id.
  // topicList is rebuilt on each render, so comparing the objects themselves would not find a
  // match.
  const [topics, setTopics] = useState([{ id: 2, name: text('Sleep', 'النوم') }]);
  // Must agree with the ids made for the day list below, which are position plus one: Today is at
  // 0 and gets id 1, May 10 gets 2 and May 16 gets 8.
  const [day, setDay] = useState({ id: 1, name: text('Today', 'اليوم') });
  const topicList = [
    { id: 1, name: text('Anxiety', 'القلق'), emoji: '🌧️' },
    { id: 2, name: text('Sleep', 'النوم'), emoji: '🌙' },
    { id: 3, name: text('Family', 'الأسرة'), emoji: '🏡' },
    { id: 4, name: text('Work pressure', 'ضغط العمل'), emoji: '💼' },
    { id: 5, name: text('Grief', 'الفقد'), emoji: '🕊️' },
  ];
  // The row with the check box is one press target: the Touchable carries the checkbox role and
  // the checked state, so the label toggles it as well as the box.
  return (
    <AppKeyboardAvoiding
      style={styles.page}
      scrollViewProps={{ contentContainerStyle: styles.form }}
      childAfterScrolling={
        <View style={{ padding: width(16) }}>
          <ActionButton btnText={text('Save', 'حفظ')} />
        </View>
      }
    >
      <AppInput
        label={text('Name', 'الاسم')}
        required
        optionalText={text('a nickname is fine', 'يمكنك استخدام لقب')}
        value={name}
        onChangeText={setName}
        leftItem={<SvgMarkup xml={userSvg} />}
        leftItemSpace={12}
      />
      <AppInput
        label={text('Mobile number', 'رقم الجوال')}
        placeholder="5XXXXXXXX"
        keyboardType="phone-pad"
        value={phone}
        onChangeText={setPhone}
        leftItem={<SvgMarkup xml={phoneSvg} />}
        leftItemSpace={12}
      />
      <AppInput
        label={text('E-mail', 'البريد الإلكتروني')}
        keyboardType="email-address"
        error={text('This address is not complete.', 'عنوان البريد غير مكتمل.')}
        value={email}
        onChangeText={setEmail}
        leftItem={<SvgMarkup xml={emailInfoSvg} />}
        leftItemSpace={12}
      />
      <AppInputButton
        titleText={text('Date of birth', 'تاريخ الميلاد')}
        placeHolder={text('Choose a date', 'اختر التاريخ')}
        svgIcon={birthDateIcon}
        clickSvgIcon={DownArrowSvg}
        onPress={() => {}}
      />
      <Touchable
        activeOpacity={1}
        accessibilityRole="checkbox"
        aria-checked={isAgreed}
        onPress={() => setIsAgreed(!isAgreed)}
      >
        <Row alignItems="center" style={{ gap: 10, minHeight: 44 }}>
          <CheckBox isChecked={isAgreed} size={20} />
          <AppText size={15}>{text('Remind me before my sessions', 'ذكّرني قبل جلساتي')}</AppText>
        </Row>
      </Touchable>
      <View style={{ height: 16 }} />
      <AppListSelector
        wrapping
        multipleChoice
        data={topicList}
        keyLabel="name"
        keyValue="id"
        selectedValue={topics}
        onChange={setTopics}
        showIcon={{ keyValue: 'emoji', showStringIcon: true }}
      />
      <View style={{ height: 16 }} />
      <AppListSelector
        data={[
          text('Today', 'اليوم'),
          ...['10', '11', '12', '13', '14', '15', '16'].map((n) => text(`May ${n}`, `${n} مايو`)),
        ].map((label, id) => ({ id: id + 1, name: label }))}
        keyLabel="name"
        keyValue="id"
        selectedValue={day}
        onChange={setDay}
      />
    </AppKeyboardAvoiding>
  );
}

/**
 * The address sets how many: ?n=20 gives 20, no n gives 500, and a value that is not a number
 * gives an empty list, since a NaN length counts as 0. Prices repeat every seven people: index 0
 * costs 180, index 6 costs 300 and index 7 is back at 180. The id comes from the index, so it is
 * unique.
 */
const people = Array.from({ length: Number(query.get('n') ?? 500) }, (_, index) => ({
  id: `${index}`,
  name: `${text('Dr. Lina Haddad', 'د. لينا حداد')} ${index + 1}`,
  role: text('Clinical psychologist', 'أخصائية نفسية إكلينيكية'),
  price: text(`${180 + (index % 7) * 20} SAR`, `${180 + (index % 7) * 20} ر.س`),
}));

/**
 * The prop type is taken from the array, so a field added to people is known here at once. The
 * middle column takes the free width and pushes the price to the far end.
 */
function Person({ person }: { person: (typeof people)[number] }) {
  return (
    <Row borderVariant="Gray03" variant="WhiteBase" alignItems="center" style={styles.card}>
      <View style={styles.face} />
      <Column style={{ flex: 1, gap: 4 }}>
        <AppText size={17} weight="500">
          {person.name}
        </AppText>
        <AppText size={15} variant="GrayBase">
          {person.role}
        </AppText>
      </Column>
      <AppText size={15} weight="500" variant="BlueBase">
        {person.price}
      </AppText>
    </Row>
  );
}

/**
 * Uses the same card and face styles as Person, so a change to either style keeps the two in step.
 * The two bars take the place of name and role.
 */
function Skeleton() {
  return (
    <Row borderVariant="Gray03" variant="WhiteBase" alignItems="center" style={styles.card}>
      <AppShimmerPlaceholder style={styles.face} />
      <Column style={{ flex: 1, gap: 8 }}>
        <AppShimmerPlaceholder style={{ width: 160, height: 16, borderRadius: 6 }} />
        <AppShimmerPlaceholder style={{ width: 110, height: 12, borderRadius: 6 }} />
      </Column>
    </Row>
  );
}

/**
 * Resolves after the given milliseconds and never rejects, so callers need no error handling for
 * it.
 */
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Leaving data out and passing an empty array are different cases, and both go on to AppList
 * unchanged. The table below uses this for its failed and empty parts.
 */
function List({ data }: { data?: typeof people }) {
  const [refreshing, setRefreshing] = useState(false);
  const [count, setCount] = useState(0);
  return (
    <View style={styles.page}>
      <AppList
        data={data}
        hideIndicator
        keyExtractor={(person) => person.id}
        renderItem={({ item }) => <Person person={item} />}
        ListHeaderComponent={
          <AppText size={20} weight="700" style={{ padding: width(16) }}>
            {text(`Consultants · refreshed ${count}`, `المختصون · تحديث ${count}`)}
          </AppText>
        }
        ListNoDataComponent={<EmptyComponent descrption={text('Try another day.', 'جرّب يومًا آخر.')} />}
        onEndReached={() => console.log('end reached')}
        refreshing={refreshing}
        onRefresh={async () => {
          // Raised before the wait and lowered after it, so the list is told about the whole 900
          // milliseconds.
          setRefreshing(true);
          await wait(900);
          // The updater form is needed because this handler still holds the count of the render in
          // which the pull began.
          setCount((before) => before + 1);
          setRefreshing(false);
        }}
      />
    </View>
  );
}

function Titled({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.state}>
      <AppText size={13} variant="GrayBase" style={{ padding: 8 }}>
        {title}
      </AppText>
      {children}
    </View>
  );
}

/**
 * Stacks the status components in one scroll view. A scroll view gives its content no bounded
 * height, so NoInternet and AppLoading get boxes of 500 and 120.
 */
function States() {
  // The button clears the message on the first press and sets 'Again' on the next; the first text
  // returns only with a new mount.
  const [error, setError] = useState(text('This code does not exist.', 'هذا الرمز غير موجود.'));
  return (
    <ScrollView style={styles.page}>
      <Titled title="SuccessLottie">
        <SuccessLottie />
      </Titled>
      <Titled title="HandledError">
        <HandledError error={error} />
        <ActionButton kind="secondary" btnText="toggle" onPress={() => setError(error ? '' : 'Again')} />
      </Titled>
      <Titled title="EmptyComponent">
        <EmptyComponent
          allApointmentsEmpty
          descrption={text(
            'Your sessions will show here. The first step is often the hardest.',
            'ستظهر جلساتك هنا. الخطوة الأولى هي الأصعب غالبًا.',
          )}
        />
        <EmptyComponent allProgramsEmpty />
        <EmptyComponent />
      </Titled>
      <Titled title="ErrorComponent">
        <ErrorComponent message={strings.makeSureYourConnected} />
      </Titled>
      <View style={{ height: 500 }}>
        <NoInternet />
      </View>
      <Titled title="AppShimmerPlaceholder, AppLoading">
        <Skeleton />
        <Skeleton />
        <View style={{ height: 120 }}>
          <AppLoading />
        </View>
      </Titled>
    </ScrollView>
  );
}

/**
 * Answers the container's refetch signal as a screen with a real request would. The container sets
 * the flag, this component notices the change while rendering, counts it and shows loading for a
 * moment.
 */
function Collapsing() {
  const [refetch, setRefetch] = useState(false);
  const [loading, setLoading] = useState(false);
  // Starts equal to refetch, so the first render is not taken for a change.
  const [seen, setSeen] = useState(refetch);
  const [count, setCount] = useState(0);
  // State is adjusted during render, and React then renders again at once. Setting seen is what
  // ends this: without it the condition would stay true and the renders would repeat until React
  // stops with an error.
  if (seen !== refetch) {
    setSeen(refetch);
    // Only the step from false to true counts as a reload. Going back to false just updates seen,
    // yet it has to happen before the next reload can be noticed. First signal: count goes from 0
    // to 1 and loading is true for 900 milliseconds.
    if (refetch) {
      setCount(count + 1);
      setLoading(true);
      setTimeout(() => setLoading(false), 900);
    }
  }
  return (
    <ScrollableContainer
      title={text('Prescriptions', 'الوصفات الطبية')}
      anotherTitle={
        <AppText size={15} variant="white">
          {text(`Loaded ${count}`, `تحميل ${count}`)}
        </AppText>
      }
      loading={loading}
      setRefetch={setRefetch}
    >
      <AppList
        data={people}
        keyExtractor={(person) => person.id}
        renderItem={({ item }) => <Person person={item} />}
        onEndReached={() => console.log('end reached')}
      />
    </ScrollableContainer>
  );
}

/**
 * The list is handed over as a render function because ScrollingHeader supplies the drag handler
 * it needs. That handler is spread first, so the style, data and renderItem written after it win
 * over props of the same name.
 */
function Panel() {
  // A shared value changes without rendering this component again, so the list is not redrawn for
  // each step of a drag.
  const position = useSharedValue(0);
  return (
    <View style={[styles.page, { backgroundColor: '#0A1326', overflow: 'hidden' }]}>
      <AppText size={25} weight="500" variant="white" style={{ padding: 24, paddingTop: 80 }}>
        {text('Notifications', 'الإشعارات')}
      </AppText>
      <ScrollingHeader
        animatedValue={position}
        dragRangeBottom={height(700)}
        dragRangeTop={height(840)}
        NonScrollComponent={({ dragHandler }) => (
          <AppList
            {...dragHandler}
            style={{ width: '100%' }}
            data={people}
            renderItem={({ item }) => <Person person={item} />}
          />
        )}
      />
    </View>
  );
}

/**
 * The inline components are created once, with the module. Made anew during a render, they would
 * count as different component types and lose their state each time.
 */
const parts: Record<string, ComponentType> = {
  inputs: Inputs,
  list: () => <List data={people} />,
  empty: () => <List data={[]} />,
  // No data at all, as opposed to the empty array above.
  failed: () => <List />,
  states: States,
  collapsing: Collapsing,
  panel: Panel,
};

/**
 * Created outside the component, since a new navigator on each render would remount its screen.
 */
const Stack = createStackNavigator();

/** One part at a time: ?section=forms&part=list */
export function FormsSection() {
  // No part in the address opens the inputs, and so does a name that the table does not have, such
  // as ?part=abc.
  const Part = parts[query.get('part') ?? 'inputs'] ?? Inputs;
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="main-clinic" component={Part} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

/**
 * card and face are shared by the real row and its skeleton. The face is a circle because its
 * radius, 24, is half of its side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  form: { padding: width(16) },
  card: {
    gap: width(12),
    padding: width(16),
    marginHorizontal: width(16),
    marginBottom: height(12),
    borderWidth: 1,
    borderRadius: 12,
  },
  face: { width: 48, height: 48, borderRadius: 24, backgroundColor: '#C4D0FC' },
  state: { borderBottomWidth: 1, borderColor: '#F2F3F4', paddingBottom: 16 },
});
