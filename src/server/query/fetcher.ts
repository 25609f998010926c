import { type AxiosRequestConfig } from 'axios';
import { http } from '@/server/client';
import { mapped } from '@/server/failures';
import { type PageEnvelope } from './page-envelope';

/** One GET that gives the reply's body; a failure comes as one of the app's errors. */
export async function fetcher<Body>(url: string, config?: AxiosRequestConfig): Promise<Body> {
  return (await mapped(http.get<Body>(url, config))).data;
}

/** "api/appointments?status=open" and 2 give "api/appointments?status=open&page=2&limit=10". */
export function withPage(url: string, page: number, limit?: number) {
  const parameters = limit === undefined ? `page=${page}` : `page=${page}&limit=${limit}`;
  return `${url}${url.includes('?') ? '&' : '?'}${parameters}`;
}

/** A page of the list that stands under an address. */
export const fetchPage = (url: string, page: number, limit = 10, config?: AxiosRequestConfig) =>
  fetcher<PageEnvelope>(withPage(url, page, limit), config);
