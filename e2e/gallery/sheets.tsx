/*
 * Puts the kinds of sheet on one page, each with a button that opens it and, for most, a name that
 * `open` in the query can give to show it at once. Seven sheets share `useNamedSheet`, which also
 * logs their closing; three are driven by a plain boolean and one through a ref. The log tells in
 * which order a sheet asks to close and reports the end of its animation.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView, ScrollView } from 'react-native-gesture-handler';
import { getBigModalHeight, height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LanguageMenu } from '@/ui-kit/language/LanguageMenu';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import {
  AppAnimatedBottomSheet,
  type AppAnimatedBottomSheetHandle,
  AppBottomSheetInput,
} from '@/ui-kit/sheets/AppAnimatedBottomSheet';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { AppRnBottomSheet } from '@/ui-kit/sheets/AppRnBottomSheet';
import { AppInfoModal } from '@/ui-kit/sheets/AppInfoModal';
import { ConfirmSheet } from '@/ui-kit/sheets/ConfirmSheet';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/**
 * Made once, outside the component, since a client made during a render would start with an empty
 * cache each time.
 */
const queries = new QueryClient();
const opened = new URLSearchParams(location.search).get('open');
/**
 * Returns a function, so it can be passed directly as a callback. To log at once, call the result
 * too, as in `log('above onClose')()`.
 */
const log = (name: string) => () => console.log(`sheet: ${name}`);

/**
 * The times double as React keys in `Slots`, so each may occur only once.
 */
const slots = [
  '09:00',
  '09:30',
  '10:00',
  '11:30',
  '13:00',
  '16:30',
  '18:00',
  '19:30',
  '20:00',
  '21:00',
  '21:30',
];

/** `?open=plain` shows a sheet at once. */
function useNamedSheet(name: string) {
  // The name is used both for the match with the query and in the log, and must match the label of
  // the button by hand, as nothing ties the two together.
  const sheet = useSheet();
  // Remembers that the query has had its effect. It belongs to one sheet, because each call of
  // this hook has its own.
  const [wasOpened, setWasOpened] = useState(false);
  // Runs during the render and not in an effect, so the sheet is opened before anything is
  // painted. The flag is set first and stops the next pass from coming in here; without it, a
  // sheet closed by hand would be opened again by the following render.
  if (opened === name && !wasOpened) {
    setWasOpened(true);
    sheet.open();
  }
  // The two callbacks come after the spread so that they replace the sheet's own. The result can
  // still be passed on whole, as AppErrorModal, AppInfoModal and ConfirmSheet get it.
  return {
    ...sheet,
    // The comma runs both and returns the second: the line is logged first, then the sheet is
    // really closed. Leaving out the second call would log a close that never happens.
    onClose: () => (log(`${name} onClose`)(), sheet.onClose()),
    // A separate step from `onClose`: the sheets below are mounted by `visible` but shown by
    // `show`, so one can stay mounted with `show` false while it slides away, and report here when
    // that is done.
    onCloseAnimationFinished: () => (log(`${name} finished`)(), sheet.onCloseAnimationFinished()),
  };
}

/**
 * The name is the label, untranslated in both languages, so a script can find the button by the
 * same word that the query uses.
 */
function Opener({ name, open }: { name: string; open: () => void }) {
  return <ActionButton kind="secondary" btnText={name} onPress={open} />;
}

const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);

/**
 * The body fills the height that the sheet gives it through `flex: 1`, so it relies on a parent
 * with a height of its own.
 */
function Body({ children }: { children: ReactNode }) {
  return <View style={styles.body}>{children}</View>;
}

/**
 * Shared by the big and the snapping sheet, which lets the same scrolling content be compared in
 * two implementations. The ScrollView is the one from gesture-handler, whose gestures can be
 * arranged with those of a sheet around it.
 */
function Slots() {
  return (
    <ScrollView contentContainerStyle={styles.slots}>
      {slots.map((slot) => (
        <View key={slot} style={styles.slot}>
          <AppText size={17}>{slot}</AppText>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The order of the hooks is fixed, as always in React, so a new sheet needs its own
 * `useNamedSheet` call here, an Opener in the list and its element below. The `plain`, `big` and
 * `field` sheets are mounted only while visible; the others stay mounted and are told whether to
 * show.
 */
export function SheetsSection() {
  const plain = useNamedSheet('plain');
  const big = useNamedSheet('big');
  const field = useNamedSheet('field');
  const error = useNamedSheet('error');
  const long = useNamedSheet('long');
  const info = useNamedSheet('info');
  const confirm = useNamedSheet('confirm');
  // This sheet is opened by calling its handle, so there is no state for it here and
  // `open=animated` has no effect. The ref is null until the sheet has mounted, hence the `?.` in
  // its button.
  const animated = useRef<AppAnimatedBottomSheetHandle>(null);
  // A boolean is enough for this one and the next two: the sheet gets it as a prop and its close
  // callback sets it back to false. Starting from the query makes `open=snapping` work without a
  // flag, since a starting value is used only once.
  const [snapping, setSnapping] = useState(opened === 'snapping');
  const [above, setAbove] = useState(opened === 'above');
  // Whether the language sheet is open, not which language is chosen. `toggleShow` sets it to
  // false instead of flipping it, so calling it twice does no harm.
  const [language, setLanguage] = useState(opened === 'language');

  return (
    <QueryClientProvider client={queries}>
      <GestureHandlerRootView style={styles.page}>
        <ScrollView contentContainerStyle={styles.list}>
          <AppText size={22} weight="700" accessibilityRole="header">
            {text('Sheets', 'النوافذ المنزلقة')}
          </AppText>
          <LanguageMenu />
          <Opener name="plain" open={() => plain.open()} />
          <Opener name="big" open={() => big.open()} />
          <Opener name="field" open={() => field.open()} />
          <Opener name="error" open={() => error.open()} />
          <Opener name="long" open={() => long.open()} />
          <Opener name="info" open={() => info.open()} />
          <Opener name="confirm" open={() => confirm.open()} />
          <Opener name="language" open={() => setLanguage(true)} />
          <Opener name="snapping" open={() => setSnapping(true)} />
          <Opener name="animated" open={() => animated.current?.open()} />
          <Opener name="above" open={() => setAbove(true)} />
        </ScrollView>

        {plain.visible ? (
          <AppBottomSheet
            show={plain.show}
            height={height(300)}
            onClose={plain.onClose}
            onCloseAnimationFinished={plain.onCloseAnimationFinished}
          >
            <Body>
              <AppText accessibilityRole="header" size={17} weight="500" textAlign="center">
                {text('Cancel the session?', 'هل تريد إلغاء الجلسة؟')}
              </AppText>
              <AppText size={15} variant="GrayBase" textAlign="center">
                {text(
                  'The amount returns to your wallet within a minute.',
                  'سيعود المبلغ إلى محفظتك خلال دقيقة.',
                )}
              </AppText>
              <ActionButton btnText={text('Cancel the session', 'إلغاء الجلسة')} onPress={plain.onClose} />
            </Body>
          </AppBottomSheet>
        ) : null}

        {big.visible ? (
          <SheetWindow onRequestClose={big.onClose}>
            <AppBottomSheet
              show={big.show}
              height={getBigModalHeight(0)}
              onClose={big.onClose}
              onCloseAnimationFinished={big.onCloseAnimationFinished}
              PanGestureComponent={
                <ModalHeader title={text('Choose a time', 'اختر الوقت')} onClose={big.onClose} />
              }
            >
              <Slots />
            </AppBottomSheet>
          </SheetWindow>
        ) : null}

        {field.visible ? (
          <AppBottomSheet
            v2
            show={field.show}
            height={height(260)}
            onClose={field.onClose}
            onCloseAnimationFinished={field.onCloseAnimationFinished}
          >
            <Body>
              <AppInput label={text('Promo code', 'الرمز الترويجي')} />
            </Body>
          </AppBottomSheet>
        ) : null}

        <AppErrorModal {...error} message={strings.makeSureYourConnected} />
        <AppErrorModal
          {...long}
          message={text(
            'This consultant has just been booked at the time you chose. Your money was not taken. Choose another time, or ask for an instant session with the first consultant who is free.',
            'تم حجز هذا المختص للتو في الوقت الذي اخترته، ولم يُخصم أي مبلغ منك. اختر وقتًا آخر أو اطلب جلسة فورية مع أول مختص متاح.',
          )}
        />
        <AppInfoModal
          {...info}
          message={text(
            'Prescriptions can be ordered from the age of 18.',
            'يمكن طلب الوصفات الطبية ابتداءً من عمر 18 سنة.',
          )}
        />
        <ConfirmSheet
          state={confirm}
          title={text('Delete the card', 'حذف البطاقة')}
          confirmText={text('Delete', 'حذف')}
          lock="card"
          onConfirm={async (show) => {
            // Stands for a slow request: the promise is pending for 1.5 seconds, long enough to
            // see how the sheet looks while it waits and what a second press does.
            await new Promise((done) => setTimeout(done, 1500));
            // Every confirmation ends with this message, so the gallery shows the failing course
            // and never a deleted card. The text is looked up after the wait, in the language of
            // that moment.
            show(text('The bank didn’t answer. Please try again.', 'لم يرد البنك. حاول مرة أخرى.'));
          }}
        >
          {text('Delete the card that ends in 4417?', 'هل تحذف البطاقة المنتهية بـ 4417؟')}
        </ConfirmSheet>
        <AppRnBottomSheet
          isOpenModal={snapping}
          onClose={() => (log('snapping onClose')(), setSnapping(false))}
          title={text('Choose a time', 'اختر الوقت')}
          noClose={false}
          topInset={height(20)}
        >
          <Slots />
        </AppRnBottomSheet>
        <AppRnBottomSheet
          isOpenModal={above}
          onClose={() => (log('above onClose')(), setAbove(false))}
          title={text('Refill', 'إعادة الصرف')}
          backArrow
          wrappedOnModal
          snapPoints={[1, height(266), height(266), height(266)]}
        >
          <Body>
            <AppText size={17}>
              {text('Send the request to the pharmacy?', 'هل تريد إرسال الطلب إلى الصيدلية؟')}
            </AppText>
          </Body>
        </AppRnBottomSheet>
        <AppAnimatedBottomSheet
          ref={animated}
          snapPoints={['45%']}
          onCloseAfterAnimation={log('animated finished')}
        >
          <Body>
            <AppText accessibilityRole="header" size={17} weight="500">
              {text('Cancel the order?', 'هل تريد إلغاء الطلب؟')}
            </AppText>
            <AppBottomSheetInput
              multiline
              label={text('Reason', 'السبب')}
              required
              placeholder={text('Tell us what happened', 'أخبرنا بما حدث')}
              inputStyle={{ height: height(72) }}
            />
          </Body>
        </AppAnimatedBottomSheet>
        <ChangeLanguageModal show={language} toggleShow={() => setLanguage(false)} />
      </GestureHandlerRootView>
    </QueryClientProvider>
  );
}

/**
 * Sizes that pass through `width` or `height` follow the app's sizing helpers, while plain numbers
 * such as `gap: 12` are used as they are. `page` fills the window, which gives the sheets inside
 * it their room.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  list: { padding: width(16), gap: 12 },
  body: { flex: 1, gap: 12, paddingHorizontal: width(16), paddingTop: height(8) },
  slots: { padding: width(16), gap: 12 },
  slot: {
    height: height(72),
    borderRadius: 12,
    backgroundColor: '#F5F5F7',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
});
