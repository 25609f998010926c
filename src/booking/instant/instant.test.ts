import { choiceOf, type InstantOffer, NewTag, pricesOf, purchaseOf } from './instant-service';

const usual: InstantOffer = {
  isHalvioPlusSubscribed: false,
  HalvioPlusSubscriptionPresentage: 0,
  is15PercentageOff: false,
};
const offered = { ...usual, is15PercentageOff: true };
const member = { ...offered, isHalvioPlusSubscribed: true, HalvioPlusSubscriptionPresentage: 20 };
const service = { tag: NewTag.DOCTOR, price: 200, oldPrice: 300, category: 'Psychological' };

test.each([
  ['without an offer', service, usual, { price: 100, oldPrice: 150, percent: 33 }],
  ['with the offer after a test', service, offered, { price: 85, oldPrice: 150, percent: 43 }],
  ['the membership takes its place', service, member, { price: 80, oldPrice: 150, percent: 47 }],
  ['without an old price', { ...service, oldPrice: 200 }, offered, { price: 85 }],
  ['to the halala', { ...service, price: 225, oldPrice: undefined }, usual, { price: 112.5 }],
  ['none on the parent card', { ...service, tag: NewTag.Psychological_Consultation }, usual, undefined],
])('the price on a card, %s', (_name, item, offer, prices) => {
  expect(pricesOf(item, 30, offer)).toEqual(prices);
});

test('checkout gets the full price, and the offer only without a membership', () => {
  const choices = {
    ...choiceOf(service, undefined),
    gender: '',
    feelings: [{ id: 'a', name: 'A' }],
    detailsText: '',
  };
  const more = { durationId: 'd', isInstantOfferEligible: true, isHalvioPlusSubscribed: false };
  expect(purchaseOf(choices, more)).toMatchObject({
    price: '100.00',
    duration: 30,
    gender: '',
    consultantType: 'doctor',
    selectedSubcategories: ['a'],
    instantTestsDiscount: true,
  });
  expect(purchaseOf(choices, { ...more, isHalvioPlusSubscribed: true }).instantTestsDiscount).toBe(false);
  const unpriced = { ...service, price: 0 };
  expect(purchaseOf({ ...choices, selectedCard: unpriced }, more).price).toBe('');
});
