import { waitFor } from '@testing-library/react';
import { renderAccessor, signedInService } from '@/server/testing';
import { idOf } from '@local-service/records';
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

test('an article that isn’t a list is a failure', async () => {
  await service.fail({ path: 'v2.0/api/home-article', status: 200, body: {} });
  await expect(server.getHomeArticle()).rejects.toThrow();
});

test('a promotion is also found after the first page, unless it has ended', async () => {
  const body = { data: [{ _id: 'ended', active: true }], page: 1, pageCount: 2 };
  const path = 'v2.0/api/promotions';
  const sleep = idOf('promotion', 'sleep');
  await service.fail({ path, status: 200, body, times: 1 });
  await service.fail({ path, status: 200, body: { data: [{ _id: sleep, isActive: true }] }, times: 1 });
  expect(await server.findPromotion(sleep)).toMatchObject({ _id: sleep });
  await service.fail({ path, status: 200, body: { ...body, pageCount: 1 }, times: 1 });
  expect(await server.findPromotion('ended')).toBeUndefined();
});
