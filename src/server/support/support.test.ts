import { act, renderHook, waitFor } from '@testing-library/react';
import { appointmentsApi } from '@/server/appointments';
import { NotConfirmedError } from '@/server/failures';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const ticket = { reason: 'أقترح', type: 'SUGGESTION' } as const;

testRequests(service, {
  'a ticket about an appointment': [
    () => server.addTicketsAPI({ ...ticket, appointment: 'a', consultant: 'c' }),
    { method: 'POST', path: 'api/tickets', headers: { apiticketversion: 'v2' } },
  ],
  'the questions keep the slash at their end': [server.getFAQquestionsAPI, { path: 'v2.0/api/faq/' }, []],
});

test('a new ticket stands first in the list', async () => {
  await server.addNormalTicketsAPI(ticket);
  const { result } = renderAccessor(server.useGetPatientTicketsAPI);
  await waitFor(() => expect(result.current.data![0]).toMatchObject({ ...ticket, status: 'PENDING' }));
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.hasNextPage).toBe(false));
});

test('notifications come page after page', async () => {
  const { result } = renderAccessor(server.useGetNotifications);
  await waitFor(() => expect(result.current.data).toHaveLength(10));
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.data).toHaveLength(20));
});

const HOUR = 3_600_000;
const guaranteed = { status: 'completed', goldenWarranty: true };

test('a refund whose reply got lost isn’t called failed if the session doesn’t speak of refunds', async () => {
  const [session] = (await appointmentsApi('completed')).data;
  const { result } = renderAccessor(server.useRequestRefund);
  await service.fail({ path: 'api/appointments/:id/warranty-refund', status: 0 });
  const request = result.current.mutateAsync({ appointmentId: session!._id });
  await act(() => expect(request).rejects.toBeInstanceOf(NotConfirmedError));
});

describe('the refund of the golden guarantee', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('is offered for 24 hours and goes by itself', () => {
    const appointment = { ...guaranteed, completed_at: Date.now() - 23 * HOUR };
    const { result } = renderHook(() => server.useShowRefund(appointment));
    expect(result.current).toBe(true);
    act(() => void jest.advanceTimersByTime(HOUR + 1));
    expect(result.current).toBe(false);
  });

  test.each([
    { ...guaranteed, completed_at: Date.now() - 25 * HOUR },
    { ...guaranteed, completed_at: Date.now(), isRefunded: true },
    { ...guaranteed, completed_at: Date.now(), goldenWarranty: undefined },
    { ...guaranteed, completed_at: Date.now(), status: 'cancelled' },
    undefined,
  ])('is not offered for %j', (appointment) => {
    expect(renderHook(() => server.useShowRefund(appointment)).result.current).toBe(false);
  });
});
