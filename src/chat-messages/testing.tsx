import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ReactNode, useState } from 'react';
import '@/server/testing';
import { ConversationProvider } from '@/shared/conversation/conversation';
import { renderIn } from '@/ui-kit/testing';
import { EventChatContext, type EventChatState } from './event-chat/event-chat-context';

const Stack = createStackNavigator();

/** Draws a part of a group chat in English. Of the chat it has what the test gives. */
export function renderInChat(part: ReactNode, given: Partial<EventChatState>) {
  function Chat() {
    const [showErrorModalMessage, setShowErrorModalMessage] = useState<string | false>(false);
    const chat = {
      showErrorModalMessage,
      setShowErrorModalMessage,
      micPermission: true,
      ...given,
    } as EventChatState;
    return (
      <EventChatContext value={chat}>
        <ConversationProvider chat={chat}>{part}</ConversationProvider>
        {showErrorModalMessage ? (
          <button onClick={() => setShowErrorModalMessage(false)}>{showErrorModalMessage}</button>
        ) : null}
      </EventChatContext>
    );
  }
  return renderIn(
    'en',
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="event-chat" component={Chat} />
        <Stack.Screen name="event-meeting">{() => 'the meeting'}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
}
