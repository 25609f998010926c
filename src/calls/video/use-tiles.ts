import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { useOtherSide } from '../audio/OtherSide';
import { useCallContext } from '../call-context';
import { hideCallNotice, showCallNotice } from '../session';
import { type TileType } from './tiles';

/** How long it is told that any picture can be made large. */
const TOLD_FOR = 3500;

/** Who shows in a video call, who of them is large, and what the taps change. */
export function useTiles() {
  const { patientUid, guestUid, patientAnimation, guestAnimation } = useCallContext();
  const otherSide = useOtherSide();
  const [chosen, setChosen] = useState<TileType>('consultant');
  const [isFramed, setFramed] = useState(false);
  const [isClean, setClean] = useState(false);

  const isWaiting = otherSide.party === undefined || otherSide.party.isOffline === true;
  const hasGuest = guestUid !== undefined && !guestUid.isOffline;
  const tiles = [
    { type: 'consultant' as const, label: otherSide.name, level: otherSide.level, party: otherSide.party },
    ...(patientUid?.isOffline === false
      ? [{ type: 'patient' as const, label: strings.you, level: patientAnimation, party: patientUid }]
      : []),
    ...(guestUid?.isOffline === false
      ? [{ type: 'guest' as const, label: strings.guest, level: guestAnimation, party: guestUid }]
      : []),
  ];
  // The person in the large tile may have left.
  const selected = tiles.some(({ type }) => type === chosen) ? chosen : 'consultant';
  const toggleClean = () => setClean(!isClean);

  return {
    tiles,
    selected,
    hasGuest,
    isWaiting,
    isFramed,
    isClean,
    pressTile({ type, party }: (typeof tiles)[number]) {
      if (isWaiting) return;
      if (isFramed) setFramed(false);
      else if (type === selected && type !== 'patient') return toggleClean();
      if (party?.hasVideo) setChosen(type);
    },
    pressBackground() {
      if (otherSide.party) toggleClean();
    },
    toggleFramed() {
      setFramed(!isFramed);
      if (isFramed) hideCallNotice();
      else showCallNotice({ message: strings.expandMessage, hideIcon: true }, TOLD_FOR);
    },
  };
}

export type Tile = ReturnType<typeof useTiles>['tiles'][number];
