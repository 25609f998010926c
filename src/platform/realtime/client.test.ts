import { type AddressInfo, createServer } from 'node:net';
import { createClient } from './client';

test('once the network is back, the client doesn’t wait for its next try', async () => {
  // The library would wait for a random part of its pause.
  jest.spyOn(Math, 'random').mockReturnValue(0.99);
  const tries: number[] = [];
  const server = createServer((socket) => {
    tries.push(performance.now());
    socket.destroy();
  }).listen();
  const { port } = server.address() as AddressInfo;
  const client = createClient({ databaseUrl: `http://localhost:${port}`, apiKey: '', emulator: true });
  client.onValue(
    'paid',
    () => {},
    () => {},
  );
  const tried = async (times: number) => {
    while (tries.length < times) await new Promise((resolve) => setTimeout(resolve, 5));
  };
  await tried(2);
  // One that has just begun isn't disturbed.
  client.connectNow();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(tries).toHaveLength(2);
  client.connectNow();
  await tried(3);
  expect(tries[2]! - tries[1]!).toBeLessThan(800);
  clock.mockRestore();
  await client.close();
  server.close();
});
