/*
 * Runs `mergeHomeBanners` on small lists and compares the outcome as one line of text, in which
 * each entry is its id and the card it gets. A case gives only what matters to it, and `shown`
 * fills in the rest: a signed-in patient outside Saudi Arabia, with settings loaded and insurance
 * shown. Records go through `readBanner` first, so the cases also cover how raw fields are read.
 */
import { readBanner } from '@/server/home/records';
import { mergeHomeBanners } from './merge-home-banners';

/**
 * Raw, as the server sends it: `order` may be missing or even an empty string.
 */
type Entry = Record<string, unknown>;
type Merge = Parameters<typeof mergeHomeBanners>[0];
type Case = Partial<Omit<Merge, 'promotions' | 'banners'>> & {
  promotions?: Entry[];
  banners?: Entry[];
  expected: string;
};

/**
 * A case that gives `settings` replaces this whole object, so it spreads this one to change a
 * single flag. An explicit `undefined` replaces it as well.
 */
const settings = { enableZiridu: true, showFirstTimeGuideBanner: true };
const saudi = { countryCode: '966' };
/**
 * `countryCode` has to be named here: spread last, its `undefined` overrides the default '971'.
 */
const guest = { isGuest: true, countryCode: undefined };

/**
 * The defaults stand before the entry, so a case can override them. A 'support-group' banner needs
 * no record or address to open, so `hasTarget` lets it through.
 */
const records = (entries: Entry[] = []) =>
  entries.map((entry) => readBanner({ active: true, type: 'support-group', ...entry }));

/** The ids in their order, each with the card that it gets. */
const shown = ({ promotions, banners, expected: _, ...rest }: Case) =>
  mergeHomeBanners({
    promotions: records(promotions),
    banners: records(banners),
    settings,
    isGuest: false,
    countryCode: '971',
    showsInsurance: true,
    ...rest,
  })
    .map(({ _id, bannerType = 'first' }) => `${_id}:${bannerType}`)
    .join(' ');

/**
 * Shown to a signed-in patient only with the Saudi code and `enableZiridu` together. Guests skip
 * both conditions.
 */
const lab = { _id: 'lab', type: 'ziridu' };
/**
 * Both article kinds serve as the `type` that goes in and as the `bannerType` that comes out.
 */
const article = 'narcissism-article';
const assessment = 'narcissism-relationship-assessment';

// In the second case p2, b1 and b2 have no place and get `Number.MAX_SAFE_INTEGER` plus their
// index, 2, 1 and 2. Numbers that large are no longer exact: 2^53 - 1 + 1 and 2^53 - 1 + 2 both
// come out as 2^53. The three tie, and the stable sort leaves them as they were joined, promotions
// before banners. In the first case p0 has 0, which counts as no place in a promotion and sends it
// to the end, while b0 keeps its 0 and leads.
test.each<[string, Case]>([
  [
    '0 is no place for a promotion and the first one for a banner',
    {
      promotions: [
        { _id: 'p0', order: 0 },
        { _id: 'p2', order: 2 },
      ],
      banners: [
        { _id: 'b3', order: 3 },
        { _id: 'b0', order: 0 },
      ],
      expected: 'b0:banners p2:promotions b3:banners p0:promotions',
    },
  ],
  [
    'without a place the lists follow one another as far as numbers can tell',
    {
      promotions: [{ _id: 'p0', order: 1 }, { _id: 'p1', order: 2 }, { _id: 'p2' }],
      banners: [{ _id: 'b0', order: 3 }, { _id: 'b1' }, { _id: 'b2', order: '' }],
      expected: 'p0:promotions p1:promotions b0:banners p2:promotions b1:banners b2:banners',
    },
  ],
  [
    'a promotion shows with either flag, a banner with its own',
    {
      promotions: [
        { _id: 'a', active: false, isActive: true },
        { _id: 'b', active: false },
      ],
      banners: [{ _id: 'c', active: false, isActive: true }],
      expected: 'a:promotions',
    },
  ],
  [
    'articles of either list, and the membership even where it is switched off',
    {
      promotions: [{ _id: 'read', type: article, order: 1 }],
      banners: [
        { _id: 'start', type: assessment, order: 2 },
        { _id: 'plus', halvioPlus: true, active: false, order: 3 },
      ],
      expected: `read:${article} start:${assessment} plus:halvio-plus`,
    },
  ],
  [
    'before the settings are there, a membership banner is one like any other',
    {
      settings: undefined,
      banners: [
        { _id: 'on', halvioPlus: true },
        { _id: 'off', halvioPlus: true, active: false },
      ],
      expected: 'on:banners',
    },
  ],
  [
    'the first-visit card comes first without a place, and once only',
    {
      promotions: [
        { _id: 'p', order: 1 },
        { _id: 'first', isStatic: true, active: false },
      ],
      banners: [{ _id: 'again', isStatic: true, order: 0 }],
      expected: 'first:first p:promotions',
    },
  ],
  [
    'a first-visit card that is switched off leaves no empty page',
    {
      settings: { ...settings, showFirstTimeGuideBanner: false },
      banners: [{ _id: 'first', isStatic: true }, { _id: 'b' }],
      expected: 'b:banners',
    },
  ],
  [
    'offers for abroad stay abroad',
    { ...saudi, promotions: [{ _id: 'p', isOutsideKSA: true }], expected: '' },
  ],
  [
    'a guest may be abroad',
    { ...guest, promotions: [{ _id: 'p', isOutsideKSA: true }], expected: 'p:promotions' },
  ],
  ['laboratories are in one country', { banners: [lab], expected: '' }],
  ['there they show', { ...saudi, banners: [lab], expected: 'lab:banners' }],
  [
    'unless they are switched off',
    { ...saudi, settings: { ...settings, enableZiridu: false }, banners: [lab], expected: '' },
  ],
  [
    'but a guest sees them either way',
    { ...guest, settings: { ...settings, enableZiridu: false }, banners: [lab], expected: 'lab:banners' },
  ],
  [
    'insurance waits for its flag',
    { showsInsurance: false, banners: [{ _id: 'i', type: 'insurance' }], expected: '' },
  ],
  [
    'what needs an account is not for guests',
    {
      ...guest,
      banners: [
        { _id: 'invite', type: 'patient-referral' },
        { _id: 'first', isStatic: true },
        { _id: 'plus', halvioPlus: true },
        { _id: 'b' },
      ],
      expected: 'b:banners',
    },
  ],
  [
    'a banner without the record or the safe address that it should open is none',
    {
      banners: [
        { _id: 'nobody', type: 'consultant-profile' },
        { _id: 'somebody', type: 'consultant-profile', consultant: 'c1', order: 1 },
        { _id: 'call', type: 'url', url: 'tel:911' },
        { _id: 'page', type: 'url', url: 'https://example.com', order: 2 },
        { _id: 'scale', type: 'test', testType: 'unknown' },
        { _id: 'npd', type: 'test', testType: 'narcissistic-test', order: 3 },
      ],
      expected: 'somebody:banners page:banners npd:banners',
    },
  ],
])('%s', (_name, given) => {
  // An empty text stands for an empty carousel.
  expect(shown(given)).toBe(given.expected);
});
