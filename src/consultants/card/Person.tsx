import { Text, View } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { crownDiscIcon, starIcon } from './icons';
import { useCardLook } from './look';
import { Portrait } from './Portrait';

interface PersonProps {
  item: ConsultantCardItem;
}

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The upper half of a card: face, name, field, and what others say. */
export function Person({ item }: PersonProps) {
  const look = useCardLook();
  const { badge } = item;
  const field = localText(item.subTypeId.name) || item.speciality;
  return (
    <View style={look.person}>
      <Portrait uri={item.profile_image} blurhash={item.profile_image_hash}>
        {item.isHalvioPlus ? (
          <View role="img" aria-label={strings.halvioPlus} style={look.plus}>
            <AppIcon icon={crownDiscIcon} size={16} />
          </View>
        ) : null}
      </Portrait>
      <View style={look.texts}>
        <Text allowFontScaling={false} style={look.name}>
          {item.displayName}
        </Text>
        <Text allowFontScaling={false} style={look.field}>
          {[capital(item.typeName), field].filter(Boolean).join(' · ')}
        </Text>
        <View style={look.marks}>
          {item.totalRates ? (
            <>
              <AppIcon icon={starIcon} size={14} />
              <Text allowFontScaling={false} style={look.rating}>
                {item.rating.toFixed(1)}
              </Text>
              <Text allowFontScaling={false} style={look.field}>{`(${item.totalRates})`}</Text>
            </>
          ) : null}
          {badge ? (
            <Text
              allowFontScaling={false}
              style={[look.badge, { backgroundColor: badge.backgroundColor, color: badge.color }]}
            >
              {badge.text}
            </Text>
          ) : null}
        </View>
      </View>
    </View>
  );
}
