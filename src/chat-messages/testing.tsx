import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ReactNode, useState } from 'react';
import { EventChatContext } from '@/foundation/contexts';
import { renderIn } from '@/ui-kit/testing';
import { type EventChatState } from './event-chat/event-chat-context';

const Stack = createStackNavigator();

/** Draws a part of a group chat in English. Of the chat it has what the test gives. */
export function renderInChat(part: ReactNode, given: Partial<EventChatState>) {
  function Chat() {
    const [showErrorModalMessage, setShowErrorModalMessage] = useState<string | false>(false);
    const [permission, setPermission] = useState({ mic: true });
    const chat = { showErrorModalMessage, setShowErrorModalMessage, permission, setPermission, ...given };
    return (
      <EventChatContext value={chat as EventChatState}>
        {part}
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
