import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { type ConsultantCardItem } from './card-item';
import { crownDiscIcon, ratingStarIcon } from './card-icons';
import { useCardStyles } from './card-styles';
import { Portrait } from './Portrait';

interface PersonProps {
  item: ConsultantCardItem;
}

/** The upper half of a card: face, name, field, and what others say. Screen readers begin with the name. */
export function Person({ item }: PersonProps) {
  const look = useCardStyles();
  const { badge } = item;
  const field = localText(item.subTypeId.name) || item.speciality;
  const rating = item.rating.toFixed(1);
  return (
    <PlainView style={look.person}>
      <PlainView style={look.texts}>
        <PlainText style={look.name}>{item.displayName}</PlainText>
        <PlainText style={look.field}>
          {[capital(item.typeName), field].filter(Boolean).join(' · ')}
        </PlainText>
        <PlainView style={look.marks}>
          {item.totalRates ? (
            <>
              <RowIcon icon={ratingStarIcon} size={14} />
              {item.rating ? (
                <PlainText role="img" aria-label={`${strings.rated} ${rating}`} style={look.rating}>
                  {rating}
                </PlainText>
              ) : null}
              <PlainText style={look.field}>{`(${item.totalRates})`}</PlainText>
            </>
          ) : null}
          {badge ? (
            <PlainText style={[look.badge, { backgroundColor: badge.backgroundColor, color: badge.color }]}>
              {badge.text}
            </PlainText>
          ) : null}
        </PlainView>
      </PlainView>
      <Portrait uri={item.profile_image} blurhash={item.profile_image_hash}>
        {item.isHalvioPlus ? (
          <PlainView role="img" aria-label={strings.halvioPlus} style={look.plus}>
            <RowIcon icon={crownDiscIcon} size={16} />
          </PlainView>
        ) : null}
      </Portrait>
    </PlainView>
  );
}
