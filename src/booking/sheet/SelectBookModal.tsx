import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { OptionCard } from './OptionCard';

export interface SelectBookModalProps {
  sheet: ReturnType<typeof useSheet>;
  /** Follow once the sheet has gone. */
  onBookInstant: () => void;
  onBookSchedule: () => void;
}

const kinds = ['instant', 'schedule'] as const;

/** Whether a session begins now, with whoever is free, or at a chosen time. */
export function SelectBookModal({ sheet, onBookInstant, onBookSchedule }: SelectBookModalProps) {
  const [chosen, setChosen] = useState<(typeof kinds)[number]>();
  const book = () => sheet.close(chosen === 'instant' ? onBookInstant : onBookSchedule);
  return (
    <Sheet
      state={sheet}
      title={strings.BookMethod}
      action={
        <View {...recordedAs('Book_Now')}>
          <ActionButton btnText={strings.BookNow} enabled={Boolean(chosen)} onPress={book} />
        </View>
      }
    >
      <View accessibilityRole="radiogroup" aria-label={strings.BookMethod} style={styles.options}>
        {kinds.map((kind) => (
          <OptionCard
            key={kind}
            title={strings.BookSelect[kind]}
            description={strings.BookSelect[`${kind}_desc`]}
            isChosen={kind === chosen}
            onPress={() => setChosen(kind)}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ options: { gap: down.near } });
