import { http } from '@/server/client';
import { pictureAddress } from '@/server/consultants/addresses';
import { keyOf, useScrollInfiniteQuery, useServerQuery } from '@/server/query';
import { type HomeArticleRecord, readArticles, readBanner } from './records';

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

export const usePromotions = () =>
  useScrollInfiniteQuery({
    url: 'v2.0/api/promotions',
    config: { headers: { apiversion: 'v4' } },
    shape: readBanner,
  });

export const useBannersGuide = () =>
  useScrollInfiniteQuery({
    url: 'v2.0/api/banners?showOn=home-screen',
    limit: 120,
    config: { headers: { apiversion: 'v9' } },
    shape: readBanner,
  });
