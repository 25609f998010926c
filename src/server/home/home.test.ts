import { waitFor } from '@testing-library/react';
import { renderAccessor, signedInService } from '@/server/testing';
import * as server from '.';

const service = signedInService();

test('the home content comes with its own versions and page sizes', async () => {
  const { result } = renderAccessor(() => ({
    article: server.useHomeArticle(),
    promotions: server.usePromotions(),
    banners: server.useBannersGuide(),
  }));
  await waitFor(() => {
    expect(result.current.article.data?.image).toMatch(/^http.*\/server\/assets\/.+/);
    expect(result.current.promotions.data).not.toHaveLength(0);
    expect(result.current.banners.data).not.toHaveLength(0);
  });
  expect(await service.requests()).toEqual(
    expect.arrayContaining([
      expect.objectContaining({
        path: 'v2.0/api/banners',
        query: { showOn: 'home-screen', page: '1', limit: '120' },
        headers: expect.objectContaining({ apiversion: 'v9' }),
      }),
      expect.objectContaining({
        path: 'v2.0/api/promotions',
        headers: expect.objectContaining({ apiversion: 'v4' }),
      }),
    ]),
  );
});

test('an article that is no list is a failure', async () => {
  await service.fail({ path: 'v2.0/api/home-article', status: 200, body: {} });
  await expect(server.getHomeArticle()).rejects.toThrow();
});
