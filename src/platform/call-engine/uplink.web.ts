import { type Uplink } from './types';

/** Judges by the share of packets that got lost, and by the seconds until an answer comes. */
export function uplinkOf(lost: number, delay: number): Uplink {
  if (lost > 0.3 || delay > 2) return 'very-bad';
  if (lost > 0.12 || delay > 0.8) return 'bad';
  if (lost > 0.05 || delay > 0.4) return 'poor';
  if (lost > 0.02 || delay > 0.2) return 'good';
  return 'excellent';
}

/** Reads how this device's sound and picture reach the others. The worst connection counts. */
export async function readUplink(links: RTCPeerConnection[]): Promise<Uplink> {
  if (links.every(({ connectionState }) => ['disconnected', 'failed'].includes(connectionState)))
    return 'down';
  const reports = await Promise.all(links.map((link) => link.getStats()));
  const heard = reports.flatMap((report) =>
    [...report.values()].filter(({ type }) => type === 'remote-inbound-rtp'),
  ) as { fractionLost?: number; roundTripTime?: number }[];
  if (!heard.length) return 'detecting';
  return uplinkOf(
    Math.max(...heard.map(({ fractionLost = 0 }) => fractionLost)),
    Math.max(...heard.map(({ roundTripTime = 0 }) => roundTripTime)),
  );
}
