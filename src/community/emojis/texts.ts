import { defineStrings } from '@/foundation/strings/define';

export const emojiTexts = defineStrings({
  en: {
    emojiGroups: {
      recent: 'Picked lately',
      smileys_emotion: 'Faces and feelings',
      people_body: 'People',
      food_drink: 'Food and drink',
      travel_places: 'Places',
      activities: 'Activities',
      objects: 'Things',
      symbols: 'Signs',
    },
  },
  ar: {
    emojiGroups: {
      recent: 'المستخدمة مؤخرًا',
      smileys_emotion: 'الوجوه والمشاعر',
      people_body: 'الأشخاص',
      food_drink: 'الطعام والشراب',
      travel_places: 'الأماكن',
      activities: 'الأنشطة',
      objects: 'الأشياء',
      symbols: 'الرموز',
    },
  },
});
