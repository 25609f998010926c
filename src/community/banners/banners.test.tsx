import { NavigationContainer } from '@react-navigation/native';
import { screen, waitFor } from '@testing-library/react';
import { useBannersGuideCommunity } from '@/server/community';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { CommunityBannerGuideList } from './CommunityBannerGuideList';

const service = signedInService();

const group = (numberOfSeats: number, currentSeatsCount: number) => ({
  type: 'event',
  event: {
    _id: 'group',
    title: 'Together',
    eventType: 'groupMonitoring',
    GroupSessionDetails: { numberOfSeats, currentSeatsCount },
  },
});

function Banners() {
  const { data, isLoading } = useBannersGuideCommunity();
  return (
    <NavigationContainer>
      <CommunityBannerGuideList data={data} isLoading={isLoading} />
    </NavigationContainer>
  );
}

async function open(...banners: object[]) {
  const data = banners.map((banner, at) => ({ _id: `${at}`, ...banner }));
  await service.fail({ path: 'v2.0/api/banners/community', status: 200, body: { data } });
  renderIn('en', <Banners />);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
}

test.each([
  ['free ones', group(10, 3), '7 left'],
  ['none', group(10, 10), 'Full'],
  ['more people than seats', group(10, 11), 'Full'],
])('of the seats of a support group, %s', async (_left, banner, text) => {
  await open(banner);
  await screen.findByText(text);
});

test.each([
  ['is switched on', { enableZiridu: true }, 1],
  ['is switched off', { enableZiridu: false }, 0],
])('tests are offered where the laboratory %s, and unknown kinds never', async (_state, settings, count) => {
  await service.fail({ path: 'api/app-settings', status: 200, body: settings });
  await open({ type: 'ziridu' }, { type: 'url' }, { type: 'course' });
  await waitFor(() => expect(screen.queryAllByRole('button')).toHaveLength(count));
});
