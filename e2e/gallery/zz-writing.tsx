import '@/foundation/strings/feature-texts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { EventChatContext } from '@/foundation/contexts';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { RowActionsProvider } from '@/shared/conversation/conversation';
import { AppErrorModal } from '@/ui-kit/sheets/AppErrorModal';
import { ChatTextInput } from '@/chat-messages/text-input/ChatTextInput';
import { ChatVoiceInput } from '@/chat-messages/voice/ChatVoiceInput';
import { VoiceComponent } from '@/chat-messages/voice/VoiceComponent';
import { VoicePlayerProvider } from '@/chat-messages/voice/VoicePlayerProvider';

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
void loadFonts();
strings.setLanguage(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });

function Trial() {
  const [type, setType] = useState<'text' | 'voice'>('text');
  const [messages, setMessages] = useState<any[]>([]);
  const [error, setError] = useState<string | false>(false);
  const [permission, setPermission] = useState({ mic: false });
  const actions = useMemo(() => ({ setTempMessage: () => {}, sendAgain: () => {} }), []);
  const add = (message: object) =>
    setMessages((last) => [
      ...last,
      { rowKey: String(last.length), isMine: last.length % 2 === 0, timeLabel: 'today 4:05 PM', ...message },
    ]);
  const chat = {
    chatId: 'x',
    messages,
    sendTextMessage: async (message: string) => add({ type: 'text', message }),
    sendImageMessage: async () => add({ type: 'image' }),
    sendFileMessage: async () => add({ type: 'file' }),
    sendVoiceMessage: async (file: any, duration: number, meteringValues: number[]) => {
      (window as any).sent = { file, duration, meteringValues };
      add({ type: 'voice', uri: file.uri, duration, durationLabel: '00:0' + duration, meteringValues });
    },
    showErrorModalMessage: error,
    setShowErrorModalMessage: setError,
    permission,
    setPermission,
    setPermissionType: () => {},
    setShowPermissionModal: () => setError('permission'),
  };
  return (
    <EventChatContext value={chat as never}>
      <RowActionsProvider value={actions as never}>
        <VoicePlayerProvider>
          <View style={{ flex: 1, justifyContent: 'flex-end', gap: 12 }}>
            {messages.map((item, index) =>
              item.type === 'voice' ? (
                <VoiceComponent key={item.rowKey} item={item} nextItem={messages[index + 1]} />
              ) : (
                <div key={item.rowKey} className="message">
                  {JSON.stringify(item.message ?? item.type)}
                </div>
              ),
            )}
          </View>
          {type === 'text' ? <ChatTextInput setType={setType} /> : <ChatVoiceInput setType={setType} />}
          <AppErrorModal show={error !== false} message={error || undefined} onClose={() => setError(false)} />
        </VoicePlayerProvider>
      </RowActionsProvider>
    </EventChatContext>
  );
}

const Stack = createStackNavigator();
registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="x" component={Trial} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
