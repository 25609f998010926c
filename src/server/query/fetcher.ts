import { type AxiosRequestConfig } from 'axios';
import { http } from '@/server/client';
import { mapped } from '@/server/failures';

/** One GET that gives the reply's body; a failure comes as one of the app's errors. */
export async function fetcher<Body>(url: string, config?: AxiosRequestConfig): Promise<Body> {
  return (await mapped(http.get<Body>(url, config))).data;
}
