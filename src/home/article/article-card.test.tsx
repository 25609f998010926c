import { act, fireEvent, screen } from '@testing-library/react';
import { makeMutable } from 'react-native-reanimated';
import { navigationRef } from '@/foundation/navigation';
import { openScreens } from '@/shell/testing';
import { ArticleCard } from './ArticleCard';

test.each([
  ['narcissism-article', false, 'home', 1],
  ['narcissism-relationship-assessment', false, 'to-nrs', 0],
  ['narcissism-relationship-assessment', true, 'home', 0],
])('a tap on the banner "%s" (dragged: %s) leads to %s', async (type, isDragged, route, readings) => {
  const onOpenModal = jest.fn();
  const item = { _id: 'b1', name: '', type };
  openScreens({
    home: () => <ArticleCard {...{ item, onOpenModal }} isScrollingActive={makeMutable(isDragged)} />,
  });
  await act(async () => void fireEvent.click(screen.getByRole('button')));
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  expect(onOpenModal).toHaveBeenCalledTimes(readings);
});
