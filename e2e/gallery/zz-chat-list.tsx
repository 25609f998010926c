import { registerRootComponent } from 'expo';
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { MessageList } from '@/chat-messages/list/MessageList';

const make = (n: number, extra = {}) => ({
  key: `k${n}`, rowKey: `k${n}`, type: 'text', from: 'x', timestamp: n, isMine: n % 2 === 0, timeLabel: '', message: `Message ${n} ` + 'word '.repeat((n * 7) % 40), ...extra,
}) as never;
const drawn = { count: 0 };
const watcher = { begin: (p: unknown) => log('begin', p), move: () => {}, end: (p: unknown) => log('end', p), glide: () => {}, rest: () => {} };
function log(...a: unknown[]) { ((window as any).log ??= []).push(a); }
function Page() {
  const [messages, set] = useState<any[]>(() => Array.from({ length: Number(new URLSearchParams(location.search).get('n') ?? 500) }, (_, i) => make(10000 - i)));
  const [typing, setTyping] = useState(false);
  Object.assign(window, { drawn, add: (e = {}) => set((m) => [make(m[0].timestamp + 1, e), ...m]), older: () => set((m) => [...m, ...Array.from({ length: 50 }, (_, i) => make(m.at(-1).timestamp - 1 - i))]), setTyping });
  const renderItem = useCallback(({ item }: any) => {
    drawn.count++;
    return <View style={{ margin: 8, padding: 12, backgroundColor: '#eef', alignSelf: item.isMine ? 'flex-end' : 'flex-start', maxWidth: '80%' }}><Text>{item.message}</Text></View>;
  }, []);
  return <View style={{ flex: 1 }}><View style={{ height: 56, backgroundColor: '#ccc' }} />
    <MessageList messages={messages} renderItem={renderItem} watcher={watcher as never} onEndReached={() => log('reached', messages.length)} footer={<Text>THE BEGINNING</Text>} header={typing ? <View style={{ height: 60, backgroundColor: 'pink' }} /> : undefined} />
    <View style={{ height: 56, backgroundColor: '#ccc' }} /></View>;
}
registerRootComponent(() => <Page />);
