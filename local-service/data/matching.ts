/*
 * Gathers the choices by which a patient can be matched with a consultant, from specialities and
 * languages to price ranges and clinics. Some lists are passed on from other modules, and the rest
 * are built here with ids derived from fixed keys.
 */
import { defineData, idOf, text } from '../records';
import { mainClinics, subClinics } from './clinics';
import { mainCategories, subCategories, subTypes, types } from './specialities';

/**
 * The kind is part of the key, so equal names in two lists still get different ids.
 */
const named = (kind: string, names: [ar: string, en: string][]) =>
  names.map(([ar, en]) => ({ _id: idOf(kind, en), name: text(ar, en) }));

/**
 * Seven steps make six ranges, each starting where the last ended: 50 to 100, 100 to 150, up to
 * 400 and above. The top is a real number since Infinity would turn into null in JSON.
 */
const PRICE_STEPS = [50, 100, 150, 200, 300, 400, Number.MAX_SAFE_INTEGER];

/**
 * Each keyword must equal the English name of a subcategory exactly; otherwise the search finds
 * nothing and reading its name throws.
 */
export default defineData(() => ({
  types,
  subTypes,
  subCategories,
  mainCategories,
  languages: named('language', [
    ['العربية', 'Arabic'],
    ['الإنجليزية', 'English'],
    ['الفرنسية', 'French'],
    ['الأردية', 'Urdu'],
  ]),
  ages: named('age', [
    ['الأطفال', 'Children'],
    ['المراهقون', 'Teenagers'],
    ['البالغون', 'Adults'],
  ]),
  methods: [
    { _id: idOf('method', 'video'), name: text('مكالمة فيديو', 'Video call'), tag: 'VIDEO' },
    { _id: idOf('method', 'audio'), name: text('مكالمة صوتية', 'Voice call'), tag: 'AUDIO' },
    { _id: idOf('method', 'chat'), name: text('محادثة كتابية', 'Chat'), tag: 'CHAT' },
  ],
  durations: [15, 30, 45, 60].map((duration) => ({ _id: idOf('duration', duration), duration })),
  /** For a session of 30 minutes. */
  priceRanges: PRICE_STEPS.slice(1).map((maxPrice, at) => ({
    _id: idOf('price range', at),
    minPrice: PRICE_STEPS[at]!,
    maxPrice,
  })),
  /** What companies offer their people beside therapy. */
  businessTypes: named('business type', [
    ['التوجيه المهني', 'Career coaching'],
    ['التغذية', 'Nutrition'],
    ['اللياقة والحركة', 'Fitness and movement'],
    ['التخطيط المالي', 'Financial planning'],
  ]),
  /** The words of the most frequent searches. */
  keywords: [
    'Anxiety',
    'Depression',
    'Panic attacks',
    'Conflicts in marriage',
    'OCD',
    'Raising children',
    'ADHD',
  ]
    .map((name) => subCategories.find((category) => category.name.en === name)!)
    .map(({ name }) => ({ _id: idOf('keyword', name.en), value: name })),
  mainClinics,
  subClinics,
}));
