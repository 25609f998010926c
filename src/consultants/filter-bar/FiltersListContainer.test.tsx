import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { noSortChoice, type SortChoice } from '@/server/consultants';
import { signedInService } from '@/server/testing';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';
import { queryClient } from '@/server/query';
import { InsuranceConsultantsModal } from '../filter-bar/FiltersListContainer';

const service = signedInService();

test('a list is limited to the patient’s insurance and keeps its order', async () => {
  await service.fail({
    path: 'v2.0/api/insurance/waseel/cchi',
    status: 200,
    body: { page: 1, pageCount: 1, data: [{ _id: 'first' }, { _id: 'second' }] },
  });
  let current: SortChoice;
  function Host() {
    const modal = useSheet();
    const [sortBy, setSortBy] = useState<SortChoice>({ ...noSortChoice, cost: 'ASC' });
    current = sortBy;
    return (
      <>
        <button onClick={() => modal.open()}>open</button>
        <InsuranceConsultantsModal state={modal} sortBy={sortBy} setSortBy={setSortBy} />
      </>
    );
  }
  renderIn('en', <Host />);
  fireEvent.click(screen.getByText('open'));
  await waitFor(() => expect(queryClient.getQueryData(['insurance-list'])).toBeDefined());
  const all = screen.getByLabelText('All specialists');
  expect(all.getAttribute('aria-checked')).toBe('true');
  fireEvent.click(screen.getByLabelText('Only those my insurance covers'));
  expect(current!).toEqual({
    ...noSortChoice,
    cost: 'ASC',
    insuranceConsultants: { cchi: 'first', adult: true },
  });
  await waitFor(() => expect(screen.queryByLabelText('All specialists')).toBeNull());
});
