import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingFilters } from '@/consultants/filters/bar/LoadingFilters';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type Keyword } from './KeywordItem';
import { KeywordPanel } from './KeywordPanel';

interface KeywordListProps {
  keywordsData: Keyword[] | undefined;
  keywordsLoading: boolean;
  /** Receives the word that was tapped. */
  setItem: (value: string) => void;
}

/** What others search for. Once closed it stays away as long as its screen lives. */
export function KeywordList({ keywordsData = [], keywordsLoading, setItem }: KeywordListProps) {
  const [isClosed, setIsClosed] = useState(false);
  if (keywordsLoading) return <LoadingFilters />;
  if (isClosed || !keywordsData.length) return <ThinStrip />;
  return <KeywordPanel keywords={keywordsData} onPick={setItem} onClose={() => setIsClosed(true)} />;
}

/** Ends a header that has nothing more to show. */
export const ThinStrip = () => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.strip} />
);

const styles = StyleSheet.create({ strip: { height: 5, borderBottomWidth: 1 } });
