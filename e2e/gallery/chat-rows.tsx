import '@/foundation/strings/feature-texts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Message, TicketMessagesListEmpty } from '@/chat-messages';
import { VoicePlayerProvider } from '@/chat-messages/voice/VoicePlayerProvider';
import { ChatContext } from '@/foundation/contexts';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { appSettingsKey } from '@/server/account/accessors';
import { queryClient } from '@/server/query';
import { RowActionsProvider } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
void loadFonts();
strings.setLanguage(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
store.dispatch({
  type: 'set-current-appointment',
  payload: { _id: 'a', status: 'on-going', consultant: { _id: 'c' } } as never,
});
store.dispatch({
  type: 'auth-user',
  payload: { access_token: '', user: { id: 'p', countryCode: '966' } },
} as never);
queryClient.setQueryData(appSettingsKey(), { enableZiridu: true });

const portrait = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400"><rect width="400" height="400" fill="#C9D8F0"/><circle cx="200" cy="160" r="74" fill="#E8B896"/><path d="M60 400a140 130 0 0 1 280 0z" fill="#486DF6"/></svg>',
)}`;

let count = 0;
const row = (isMine: boolean, type: string, more: object = {}): ChatDisplayMessage => ({
  type,
  isMine,
  from: isMine ? 'p' : 'c',
  timestamp: ++count,
  key: `k${count}`,
  rowKey: `k${count}`,
  timeLabel: language === 'en' ? 'Today 3:05 PM' : 'اليوم 3:05 م',
  ...(isMine ? {} : { senderImageUri: portrait }),
  ...more,
});
const both = { ar: 'نتائج تحاليلك جاهزة.', en: 'The results of your tests are there.' };
const pdf = { fileType: 'pdf', fileLabel: '3 pages - 2MB - PDF', uri: 'http://127.0.0.1:4199/a.pdf' };
const levels = Array.from({ length: 40 }, (_, at) => -45 + ((at * 17) % 40));

const sections: Record<string, ChatDisplayMessage[]> = {
  texts: [
    row(false, 'AUTOMATIC', { newMessage: { ar: 'تم تأكيد موعدك.', en: 'Your appointment is confirmed.' } }),
    row(false, 'text', {
      message:
        'مساء الخير نورة، كيف كان نومك أمس؟ هذا مقال: https://example.com/a/very/long/address/that/goes/on/and/on/articles/sleep?id=123456789 اقرئيه بهدوء.',
    }),
    row(true, 'text', { message: 'Good evening! I slept well, thank you.', seen: true }),
    row(true, 'text', { message: 'نمت قبل منتصف الليل 🌿', arrive: true }),
    row(true, 'text', { message: 'Sent only' }),
    row(true, 'text', { message: 'On its way', sending: true }),
    row(true, 'text', { message: 'هذه لم تصل بعد، وقد كتبتها في المصعد.', notSent: true }),
    row(true, 'text', {
      message: 'Donaudampfschifffahrtsgesellschaftskapitaenskajuetenschluesselanhaengerverkaeufer',
    }),
    row(true, 'text', { deleted: true, deletedLabel: strings.chatMessageDeleted, message: '' }),
    row(false, 'image', { deleted: true, deletedLabel: strings.chatImageMessageDeleted }),
    row(false, 'text', { message: 'هدية لك استخدم الرمز CALM20 قبل نهاية الشهر', promoCode: 'CALM20' }),
    row(false, 'NEW_HELD_APPOINTMENT', {
      newMessage: { ar: 'حجز لك مختصك موعدًا.', en: 'Your specialist holds a time for you.' },
    }),
  ],
  media: [
    row(true, 'image', {
      uri: portrait,
      name: 'From my window this morning, quite early.png',
      fileLabel: '488KB - PNG',
      seen: true,
    }),
    row(false, 'image', { uri: portrait, fileLabel: '1 ميغابايت - PNG' }),
    row(true, 'image', { uri: portrait, fileLabel: '488KB - PNG', sending: true }),
    row(true, 'image', { uri: portrait, fileLabel: '488KB - PNG', notSent: true, key: undefined }),
    row(true, 'file', { ...pdf, fileName: 'تقرير طبيب الأسرة الطويل جدا عن النوم.pdf', arrive: true }),
    row(false, 'file', {
      ...pdf,
      fileType: 'docx',
      fileName: 'Plan.docx',
      fileLabel: '3 صفحات - 2 ميغابايت - DOCX',
    }),
    row(false, 'voice', {
      duration: 12,
      durationLabel: '00:12',
      meteringValues: levels,
      uri: 'http://127.0.0.1:4199/a.wav',
    }),
    row(true, 'voice', {
      duration: 9,
      durationLabel: '00:09',
      meteringValues: levels,
      uri: 'http://127.0.0.1:4199/b.wav',
      seen: true,
    }),
    row(true, 'missed-audio-call', { callType: 'missed-audio-call', seen: true }),
    row(false, 'video-call-started', { callType: 'video-call-started' }),
    row(false, 'audio-call-ended', { callType: 'audio-call-ended' }),
    row(true, 'missed-video-call', { callType: 'missed-video-call' }),
  ],
  notices: [
    row(false, 'ACCEPTED_METHODS', { acceptedMethod: 'AUDIO' }),
    row(false, 'ACCEPTED_METHODS', { newMessage: both }),
    row(false, 'perscription', { message: 'عشر دقائق من المشي بعد العصر، وإغلاق الهاتف قبل النوم بساعة.' }),
    row(false, 'medicinePrescription', { medicinePrescription: 'x' }),
    row(false, 'ACCEPTED-MEDICAL-RECORD', { respondId: 'x' }),
    row(true, 'case-study'),
    row(true, 'TREATMENT-PLAN', { key: undefined }),
    row(true, 'TREATMENT-PLAN'),
    row(false, 'NEW_TREATMENT-PLAN'),
    row(false, 'ZIRIDU_ANALYSIS_COMPLETED', { newMessage: both, order: 'x' }),
  ],
  group: [
    row(false, 'text', { message: 'مساء الخير 👋', senderName: 'سارة' }),
    row(false, 'text', { message: 'أول مرة أشارك هنا.', senderName: 'سارة', samePrevSender: true }),
    row(false, 'image', {
      uri: portrait,
      fileLabel: '488KB - PNG',
      senderName: 'سارة',
      samePrevSender: true,
    }),
    row(false, 'text', { message: 'Welcome, Sarah!', senderName: 'Dr. Khalid Al-Otaibi' }),
    row(false, 'file', { ...pdf, fileName: 'Rules.pdf', senderName: 'Majed', senderImageUri: undefined }),
    row(false, 'text', { message: 'No picture of mine', senderName: 'Majed', senderImageUri: undefined }),
  ],
};
const section = query.get('section') ?? 'texts';
const none = () => {};
const actions = { setTempMessage: none, sendAgain: none };

/** The rows of a chat, each kind in its states: ?section=texts, media, notices or group. */
function Rows() {
  return (
    <View style={styles.page}>
      {section === 'empty' ? <TicketMessagesListEmpty /> : null}
      {sections[section]?.map((item) => (
        <Message
          key={item.rowKey}
          item={item}
          samePrevSender={Boolean(item.samePrevSender)}
          toggleImagesModal={none}
        />
      ))}
    </View>
  );
}

const Stack = createStackNavigator();

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <ChatContext value={{} as never}>
          <RowActionsProvider value={actions}>
            <VoicePlayerProvider>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="rows" component={Rows} />
              </Stack.Navigator>
            </VoicePlayerProvider>
          </RowActionsProvider>
        </ChatContext>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 16, backgroundColor: 'white' } });
