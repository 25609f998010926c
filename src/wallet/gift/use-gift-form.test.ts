import { act } from '@testing-library/react';
import { renderAccessor } from '@/server/testing';
import { useGiftForm } from './use-gift-form';

const emirates = { cca2: 'AE', callingCode: ['971'], name: '' };

test('the country of a picked number doesn’t hold for the next friend', () => {
  const { result } = renderAccessor(useGiftForm);
  const receiver = () => [result.current.receiverData.countryCode, result.current.mobileNumber];
  act(() => result.current.setPicked({ mobileNumber: '501234567', country: emirates }));
  expect(receiver()).toEqual(['971', '501234567']);
  act(() => result.current.setPicked({ mobileNumber: '0559876543' }));
  expect(receiver()).toEqual(['966', '0559876543']);
  act(() => result.current.setPicked({ mobileNumber: '501234567', country: emirates }));
  act(() => result.current.setMobileNumber('501234667'));
  expect(receiver()).toEqual(['971', '501234667']);
  act(() => result.current.setMobileNumber('501234888', true));
  expect(receiver()).toEqual(['971', '501234888']);
  act(() => result.current.setMobileNumber('501234999'));
  expect(receiver()).toEqual(['966', '501234999']);
  act(() => result.current.setPicked({ mobileNumber: '501234567', country: emirates }));
  act(() => result.current.empty());
  expect(receiver()).toEqual(['966', '']);
});
