import { http } from '@/server/client';
import { pictureAddress } from '@/server/consultants/addresses';
import { readPage } from '@/server/app-types/read-page';
import { fetcher, keyOf, useScrollInfiniteQuery, useServerQuery } from '@/server/query';
import { withPage } from '@/server/query/paged/page-envelope';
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

export const homeArticleKey = keyOf('home-article');

export function useHomeArticle() {
  const { data, isLoading } = useServerQuery({
    queryKey: homeArticleKey(),
    queryFn: getHomeArticle,
    select: firstArticle,
  });
  return { data, isLoading };
}

const PROMOTIONS = 'v2.0/api/promotions';
const promotionsForm = { headers: { apiversion: 'v4' } };

export const usePromotions = () =>
  useScrollInfiniteQuery({ url: PROMOTIONS, config: promotionsForm, shape: readBanner });

/** Reads on to the end of the list: the home shows its first page only. */
export async function findPromotion(id: string): Promise<BannerRecord | undefined> {
  for (let page = 1, isLast = false; !isLast; page += 1) {
    const body = await fetcher(withPage(`/${PROMOTIONS}`, page, 10), promotionsForm);
    const { data, pageCount } = readPage(body, readBanner);
    const found = data.find(({ _id, isActive }) => _id === id && isActive);
    if (found) return found;
    isLast = !data.length || page >= Number(pageCount ?? 1);
  }
  return undefined;
}

export const useBannersGuide = () =>
  useScrollInfiniteQuery({
    url: 'v2.0/api/banners?showOn=home-screen',
    limit: 120,
    config: { headers: { apiversion: 'v9' } },
    shape: readBanner,
  });
