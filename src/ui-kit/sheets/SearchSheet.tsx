import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { type RecordingTag } from '@/foundation/analytics/event-names';
import { across, down } from '@/foundation/look';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { Sheet, type SheetState } from './Sheet';
import { type ReportHolder } from './use-sheet-report';

interface SearchSheetProps {
  state: SheetState;
  title: string;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  animatedValue?: ReportHolder;
  placeholder: string;
  /** Milliseconds after the last letter before the search starts. For searches that send a request. */
  delay?: number;
  maxLength?: number;
  /** Passes on the text as it was typed, with its blanks. */
  keepsBlanks?: boolean;
  /** The next opening begins with the last search. */
  keepsText?: boolean;
  /** The name of the field in recordings. */
  recordingTag?: RecordingTag;
  /** Stays in sight below the list. */
  action?: ReactNode;
  /** Draws the list for a search. An empty text means everything. */
  children: (search: string) => ReactNode;
}

/** A tall sheet to choose one of many, with a search field above the list. */
export function SearchSheet({ children, ...props }: SearchSheetProps) {
  const { state, title, animatedValue, action, keepsText = false, ...field } = props;
  const [lastText, setLastText] = useState('');
  return (
    <Sheet isTall {...{ state, title, animatedValue, action }}>
      <Contents
        {...field}
        initialText={keepsText ? lastText : ''}
        onText={keepsText ? setLastText : undefined}
      >
        {children}
      </Contents>
    </Sheet>
  );
}

type ContentsProps = Omit<SearchSheetProps, 'state' | 'title' | 'animatedValue' | 'action' | 'keepsText'> & {
  initialText: string;
  onText?: (text: string) => void;
};

/** Separate from the sheet, so that each opening starts with an empty search. */
function Contents({ children, recordingTag, onText, ...field }: ContentsProps) {
  const [search, setSearch] = useState(field.initialText);
  return (
    <View style={styles.contents}>
      <SearchField
        {...field}
        {...(recordingTag && recordedAs(recordingTag))}
        onSearch={(text) => {
          setSearch(text);
          onText?.(text);
        }}
        style={styles.field}
      />
      <View style={styles.list}>{children(search)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  contents: { flex: 1, paddingHorizontal: across.edge },
  field: { marginVertical: down.close },
  list: { flex: 1 },
});
