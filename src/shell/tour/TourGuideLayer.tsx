import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { type Tour, TourContext, type TourStep } from '@/shared/tour/tour';
import { TourSpotlight } from './TourSpotlight';

function createTour(show: (steps: TourStep[]) => void): Tour {
  const steps = new Set<TourStep>();
  const listeners = new Set<() => void>();
  return {
    start: () => show([...steps].toSorted((one, other) => one.zone - other.zone)),
    hide: () => show([]),
    stop() {
      show([]);
      listeners.forEach((listener) => listener());
    },
    register(step) {
      steps.add(step);
      return () => steps.delete(step);
    },
    onStop(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** Lies over every screen while a guided tour runs. */
export function TourGuideLayer({ children }: { children: ReactNode }) {
  const [steps, setSteps] = useState<TourStep[]>([]);
  const [tour] = useState(() => createTour(setSteps));
  return (
    <TourContext value={tour}>
      <View style={{ flex: 1 }}>
        {/* Phones would go on reading what the tour covers, and press it. */}
        <View collapsable={false} aria-hidden={isPhoneApp && steps.length > 0} style={{ flex: 1 }}>
          {children}
        </View>
        {steps.length ? <TourSpotlight steps={steps} onStop={tour.stop} /> : null}
      </View>
    </TourContext>
  );
}
