/*
 * Builds the messages for the community: its list being seen, a story being added and a consultant
 * being pressed. The first two carry no properties; the last describes the consultant to four
 * services.
 */
import { consultantLink } from '@/foundation/share-links';
import { type EventTable } from '../report';
import { underscored } from './properties';

/** The consultant who wrote a post or a comment. Nothing of what they wrote, or of who reads it, goes out. */
type Author = {
  _id: string;
  name: string;
  typeName: string;
  nearestIdleTime: string;
  cost: number;
  gender: string;
  showNotify: boolean;
  profile_image: string;
  totalRates: number;
};

export const communityEvents = {
  listSeen: () => [
    ['engagement', 'View Community List'],
    ['recording', 'View Community List'],
    ['app', 'viewCommunityList'],
  ],
  storyAdded: () => [['attribution', 'halvio_community_story_added']],
  // The summary picks its fields by name, so further fields on the object passed in stay behind.
  // `typeName` goes out twice, as 'Consultant type' and as 'Specialist type'.
  consultantPressed: (consultant: Author) => {
    const summary = {
      'Consultant Name': consultant.name,
      'Consultant type': consultant.typeName,
      Availability: consultant.nearestIdleTime,
      Cost: consultant.cost,
      URL: consultantLink(consultant._id),
      Gender: consultant.gender,
      'Notify me': consultant.showNotify,
      'Doctor image': consultant.profile_image,
      'Specialist type': consultant.typeName,
      'rating number': consultant.totalRates,
    };
    // The recording gets the keys through `underscored`; the other three share the summary as it
    // is.
    return [
      ['engagement', 'Consultant Clicked - Community', summary],
      ['recording', 'Consultant Clicked - Community', underscored(summary)],
      ['app', 'consultantClickedCommunity', summary],
      ['attribution', 'Consultant_Clicked', summary],
    ];
  },
} satisfies EventTable;
