import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { medicalReportsKey } from '@/server/medical';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();
const reload = () => act(() => queryClient.refetchQueries({ queryKey: medicalReportsKey() }));

test('a list that can’t be read again says so, but not over what the patient has opened from it', async () => {
  await openScreen('medical-reports');
  fireEvent.click(await screen.findByText(strings.openReport));
  await screen.findByText(strings.checkIdentityMessage);
  await service.fail({ path: 'v2.0/api/appointments/medical-records-requests', status: 400 });
  await reload();
  expect(screen.queryByText(strings.someThingWentWrong)).toBeNull();

  await press(strings.notNow);
  await waitFor(() => expect(screen.queryByText(strings.checkIdentityMessage)).toBeNull());
  expect(screen.queryByText(strings.someThingWentWrong)).toBeNull();
  await reload();
  await screen.findByText(strings.someThingWentWrong);
});
