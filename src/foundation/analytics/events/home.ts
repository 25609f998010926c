/*
 * Builds the messages for what a patient presses on the home: services, searches, notifications
 * and the banners. The banner methods are put together from two helpers, `bannerPressed` for the
 * messages about the id and `bannerClick` for the app's 'homeScreenClick', and the ones with an
 * extra flag write their own lists. Event and property names differ from service to service for
 * the same press, so a change to one entry doesn't carry over to the others.
 */
import { shareLink } from '@/foundation/share-links';
import { type EventTable, type ServiceMessage } from '../report';
import { underscored } from './properties';

type Banner = {
  _id: string;
  /** For statistics only. */
  name?: string;
};

/** The sections behind the services bar, by the names that statistics keep them under. */
const sections = {
  Consultations: undefined,
  Measures: 'measures_clicked',
  Programs: 'programs_clicked',
  'Support Groups': 'support_group_clicked',
  Courses: 'courses_clicked',
  Events: 'events_clicked',
} as const;

/**
 * Puts a banner under the same 'homeScreenClick' event that `sectionChosen` uses, told apart by
 * `section`. Callers decide what stands in for a missing name.
 */
const bannerClick = (item: string | undefined, id?: string): ServiceMessage => [
  'app',
  'homeScreenClick',
  { section: 'banners', clicked_item: item, banner_id: id },
];

/**
 * The key is 'Banner Id' for attribution and engagement but `Banner_Id` for recording and the app.
 * The method of the same name in `homeEvents` spreads this list and adds the click, while
 * `promotionLinkOpened` returns it as it is.
 */
const bannerPressed = (id: string): ServiceMessage[] => [
  ['attribution', 'banner_clicked', { 'Banner Id': id }],
  ['engagement', 'Banner Clicked', { 'Banner Id': id }],
  ['recording', 'Banner Clicked', { Banner_Id: id }],
  ['app', 'bannerClicked', { Banner_Id: id }],
];

export const homeEvents = {
  /** What "Book Service Clicked" counts by its type alone. */
  serviceOpened: ({ type }: { type: 'Assessment' | 'Program' | 'Support group' | 'Event' }) => [
    ['product', 'Book Service Clicked', { type }],
  ],
  // Tells engagement and attribution too, where `serviceOpened` tells product alone, and takes any
  // text as its type.
  optionPressed: ({ type }: { type: string }) => [
    ['product', 'Book Service Clicked', { type }],
    ['engagement', 'Services Chosen - Home screen', { type }],
    ['attribution', 'Services_Chosen_Home_screen', { type }],
  ],
  // `section` is the fixed key that statistics count by, while `label` reaches only
  // 'tagsChosenHomeScreen'.
  sectionChosen: ({ section, label }: { section: keyof typeof sections; label: string }) => {
    // Undefined for Consultations, so the last entry of the list becomes `false` instead of a
    // message. Programs, for example, adds 'programs_clicked' there. A new section needs a key in
    // `sections`, even if its value is undefined.
    const own = sections[section];
    return [
      ['engagement', 'Services Chosen - Home screen', { 'Service Name': section }],
      ['recording', 'Services Chosen - Home screen', { Service_Name: section }],
      ['app', 'tagsChosenHomeScreen', { Service_Name: label }],
      ['app', 'homeScreenClick', { section: 'services_tags', clicked_item: section }],
      ['attribution', 'Services_Chosen_Home_screen', { 'Service Name': section }],
      own !== undefined && ['attribution', own],
    ];
  },
  programPressed: ({ name }: { name: string }) => [
    ['product', 'Book Service Clicked', { type: 'Program' }],
    ['product', 'Programs viewed', { title: name }],
  ],
  articlePressed: ({ link, title }: { link: string; title: string }) => [
    ['product', 'raise_awareness', { url: link, title }],
    ['product', 'Book Service Clicked', { type: 'Do not hide it' }],
  ],

  /** The search of the page with one long scroll. */
  searchPressed: () => {
    // One object serves all five messages, so whoever reads the list mustn't change it.
    const properties = { type: 'Search' };
    return [
      ['product', 'Book Service Clicked', properties],
      ['engagement', 'Services Chosen - Home screen', properties],
      ['recording', 'Services Chosen - Home screen', properties],
      ['app', 'servicesChosenHomeScreen', properties],
      ['attribution', 'Services_Chosen_Home_screen', properties],
    ];
  },
  /** The search above the services bar. */
  consultationSearchPressed: () => {
    const properties = { URL: shareLink('halvio/consultants/all') };
    return [
      ['engagement', 'Consultation Searched', properties],
      ['recording', 'Consultation Searched', properties],
      ['app', 'consultationSearched', properties],
      ['attribution', 'Consultation_Searched', properties],
      ['product', 'Book Service Clicked', { type: 'Search' }],
    ];
  },
  moodPressed: () => [
    ['engagement', 'Mood Tracker Started'],
    ['recording', 'Mood Tracker Started'],
    ['app', 'moodTrackerStarted'],
  ],
  supportPressed: () => [
    ['support', 'contactUs'],
    ['product', 'show_help_center'],
    ['app screen', 'interconm'],
  ],
  notificationsPressed: () => [['product', 'Book Service Clicked', { type: 'Notifaction' }]],
  notificationsOpened: () => [
    ['engagement', 'Notifications Viewed'],
    ['recording', 'Notifications Viewed'],
    ['app', 'notificationsViewed'],
    ['attribution', 'NotificationsـViewed'],
  ],

  // `||` falls back to the id for an empty name as well as a missing one: a name of '' with the id
  // 'b7' gives 'b7' as the clicked item.
  bannerPressed: ({ _id, name }: Banner) => [...bannerPressed(_id), bannerClick(name || _id, _id)],
  // The default covers only a missing name and puts an empty text there, so the id never stands in
  // for the name as it does in `bannerPressed`.
  articleBannerPressed: ({ _id, name = '' }: Banner) => [...bannerPressed(_id), bannerClick(name, _id)],
  // Leaves out `bannerClick`, so opening a promotion's link adds nothing to 'homeScreenClick'.
  promotionLinkOpened: ({ _id }: Pick<Banner, '_id'>) => bannerPressed(_id),
  /** The banner for newcomers stands above the promotions too, where it has no record. */
  firstTimeBannerPressed: ({ _id, name }: Partial<Banner>) => {
    // Without a record `_id` is undefined here, and the flag is what still tells this banner from
    // others. The clicked item is then undefined too, since both sides of `name || _id` are
    // missing.
    const properties = { 'Banner Id': _id, 'Onboarding Banner Clicked': true };
    return [
      ['engagement', 'Banner Clicked', properties],
      ['recording', 'Banner Clicked', underscored(properties)],
      ['app', 'bannerClicked', underscored(properties)],
      bannerClick(name || _id, _id),
      ['attribution', 'banner_clicked', properties],
      ['product', 'New booking wizard V1'],
    ];
  },
  // Covers attribution and engagement only. Recording and the app hear of this banner through
  // `plusBannerOpened`, which needs the `flow` that isn't known yet at the press.
  plusBannerPressed: ({ _id }: Pick<Banner, '_id'>) => {
    const properties = { 'Banner Id': _id, 'Halvio Plus Banner Clicked': true };
    return [
      ['attribution', 'banner_clicked', properties],
      ['engagement', 'Banner Clicked', properties],
    ];
  },
  /** Once it is known which variant of the page the patient sees. */
  plusBannerOpened: ({ _id, name, flow }: Banner & { flow: string }) => [
    ['recording', 'halvio plus clicked', { from: flow }],
    ['app', 'halvioPlusClicked', { from: flow }],
    bannerClick(name || _id, _id),
  ],
  referralBannerPressed: () => [
    ['engagement', 'Referral Card Clicked'],
    ['recording', 'Referral Card Clicked'],
    ['app', 'referralCardClicked'],
    ['attribution', 'Referral_Card_Clicked'],
  ],
  reassuranceCardPressed: () => [
    ['engagement', 'Velmor Home Card Clicked'],
    ['recording', 'Velmor Home Card Clicked'],
    ['app', 'velmorHomeCardClicked'],
  ],
  /** For `recordAction`. */
  warrantyCardRecorded: ({ autoMatchFlow }: { autoMatchFlow?: string }) => [
    ['recording', 'Auto-match Experiment', { autoMatchFlow }],
  ],
} satisfies EventTable;
