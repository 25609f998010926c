import axios from 'axios';
import type { TestService, Who } from '../testing';

/** Sends the app's requests as one of the people. A status that refuses is a normal answer. */
export async function visitor(service: TestService, who?: Who) {
  const { access_token: token, user } = await service.session(who);
  const client = axios.create({
    baseURL: '/server/',
    validateStatus: () => true,
    headers: {
      app: 'halvio',
      currentVersion: '1.0.0',
      platformType: 'ios',
      appversion: 'v3',
      apiversion: 'v2',
      language: 'en',
      'accept-language': 'en',
      Authorization: `Bearer ${token}`,
    },
  });
  const version = (apiversion: string) => ({ headers: { apiversion } });
  return Object.assign(client, {
    id: user.id,
    version,
    balance: async () => (await client.get<{ total: number }>(`v2.0/api/wallets/${user.id}`)).data.total,
    sessions: async (status: string) => {
      const { data } = await client.get<{ data: Session[] }>('api/appointments', {
        params: { status, limit: 100 },
        ...version('v3'),
      });
      return data.data;
    },
  });
}

export type Session = {
  _id: string;
  status: string;
  category: string;
  consultant: { _id: string } | null;
  dateV3: string;
  startSlot: number;
  program?: { _id: string };
  progSubscription?: string;
  completed_at?: number;
};
