import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';

/** A push message: the fields that the app reads, and the notice that a phone would show by itself. */
export type PushMessage = {
  messageId?: string;
  data?: Record<string, string>;
  notification?: { title: string; body: string };
};

type Send = (message: PushMessage) => void;

/** Push messages for the browser build, which listens with server-sent events. */
export class Pushes {
  private readonly devices = new Map<string, { patientId: string; deviceId?: string }>();
  private readonly open = new Map<string, Set<Send>>();
  private readonly waiting = new Map<string, PushMessage[]>();

  register(deviceToken: string, patientId: string, deviceId?: string) {
    this.devices.set(deviceToken, { patientId, deviceId });
  }

  forget(deviceId: string) {
    for (const [token, device] of this.devices) if (device.deviceId === deviceId) this.devices.delete(token);
  }

  toPatient = (patientId: string, message: PushMessage) => {
    for (const [token, device] of this.devices) {
      if (device.patientId === patientId) this.toDevice(token, message);
    }
  };

  /** A device that isn't listening gets the message later, as from a real push service. */
  toDevice = (deviceToken: string, given: PushMessage) => {
    const message = { messageId: randomUUID(), ...given };
    const listeners = this.open.get(deviceToken);
    if (listeners?.size) for (const send of listeners) send(message);
    else this.waiting.set(deviceToken, [...(this.waiting.get(deviceToken) ?? []), message]);
  };

  listen(deviceToken: string, response: ServerResponse, outgoing: (text: string) => string) {
    const send: Send = (message) => void response.write(`data: ${outgoing(JSON.stringify(message))}\n\n`);
    response.writeHead(200, {
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
      'access-control-allow-origin': '*',
    });
    response.write(': listening\n\n');
    const listeners = this.open.get(deviceToken) ?? new Set();
    this.open.set(deviceToken, listeners.add(send));
    response.on('close', () => listeners.delete(send));
    for (const message of this.waiting.get(deviceToken) ?? []) send(message);
    this.waiting.delete(deviceToken);
  }

  clear() {
    this.devices.clear();
    this.waiting.clear();
  }
}
