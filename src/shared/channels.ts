/** Where somebody may have heard of the service: the server's word for it, and the text. */
export const channels = [
  { value: 'FRIENDS', key: 'heardFromFriend' },
  { value: 'DOCTOR', key: 'heardFromDoctor' },
  { value: 'SOCIAL_MEDIA', key: 'heardOnSocialMedia' },
  { value: 'SEARCH', key: 'heardBySearching' },
  { value: 'WORK', key: 'heardFromWork' },
  { value: 'OTHER', key: 'aboutUsOther' },
] as const;
