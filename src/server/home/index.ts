import { http } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { pictureAddress } from '@/server/consultants/picture-address';
import { fetchPage, usePagedQuery, useServerQuery } from '@/server/query';
import { type BannerRecord, type HomeArticleRecord, readArticles, readBanner } from './records';

export type { BannerRecord, HomeArticleRecord } from './records';

export async function getHomeArticle() {
  const { data } = await http.get<unknown>('v2.0/api/home-article');
  if (!Array.isArray(data)) throw new Error('');
  return readArticles(data);
}

const firstArticle = ([article]: HomeArticleRecord[]) =>
  article && {
    ...article,
    image: pictureAddress(article.image),
    blurhash: article.home_article_blur_hash,
  };

export function useHomeArticle() {
  const { data, isLoading } = useServerQuery({
    queryKey: ['home-article'],
    queryFn: getHomeArticle,
    select: firstArticle,
  });
  return { data, isLoading };
}

const getPromotions = (page: number) =>
  fetchPage('v2.0/api/promotions', page, 10, { headers: { apiversion: 'v4' } });

export const usePromotions = () =>
  usePagedQuery({ queryKey: ['promotions'], loadPage: getPromotions, shape: readBanner });

/** Reads all pages until it is found, since the home only shows the first one. */
export async function findPromotion(id: string): Promise<BannerRecord | undefined> {
  for (let page = 1, isLast = false; !isLast; page += 1) {
    const { data, pageCount } = readPage(await getPromotions(page), readBanner);
    const found = data.find(({ _id, isActive }) => _id === id && isActive);
    if (found) return found;
    isLast = !data.length || page >= Number(pageCount ?? 1);
  }
  return undefined;
}

export const useBannersGuide = () =>
  usePagedQuery({
    queryKey: ['home-banners'],
    loadPage: (page) =>
      fetchPage('v2.0/api/banners?showOn=home-screen', page, 120, { headers: { apiversion: 'v9' } }),
    shape: readBanner,
  });
