import { useConsultants } from '@/consultants';
import { type ConsultantProfile } from '@/server/consultants';
import { MatchedConsultants } from './MatchedConsultants';

const MOST = 10;
/** Riyals for 30 minutes. */
const NEAR = 100;

/** Consultants for the same troubles at about the same price, who have time. Nothing at all where there are none. */
export function MatchedConsultantsHOC({ consultant }: { consultant: ConsultantProfile }) {
  const price = Number(consultant.cost);
  const { data = [] } = useConsultants(
    consultant.type,
    {},
    {
      budget: [price - NEAR, price + NEAR],
      subcategory: consultant.subcategory.map(({ id }) => id),
      limit: MOST,
    },
  );
  const others = data.filter(({ _id, showNotify }) => _id !== consultant._id && !showNotify);
  return others.length ? <MatchedConsultants items={others} /> : null;
}
