import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';
import { pagesOf } from '@/platform/pdf';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pdfIcon, wordIcon } from '../icons';
import { openDocument } from '../open-document';

interface FileItemProps {
  item: { uri: string; name: string; fileType: string; size?: number; pagesCount?: number };
}

/** The pages of a PDF whose record doesn't tell; undefined while they are counted. */
function usePages({ uri, fileType, pagesCount }: FileItemProps['item']) {
  const [counted, setCounted] = useState<number>();
  const isUnknown = fileType === 'pdf' && !pagesCount;
  useEffect(() => {
    if (!isUnknown) return;
    let isHere = true;
    void pagesOf(uri).then((pages) => isHere && setCounted(pages));
    return () => void (isHere = false);
  }, [isUnknown, uri]);
  return isUnknown ? counted : (pagesCount ?? 0);
}

/** A document as a card. A tap fetches it and opens it in the device's own viewer. */
export const FileItem = memo(function FileItem({ item }: FileItemProps) {
  const pages = usePages(item);
  const [isOpening, setIsOpening] = useState(false);
  const open = async () => {
    setIsOpening(true);
    await openDocument(item.uri, item.name);
    setIsOpening(false);
  };
  return (
    <Touchable
      activeOpacity={0.7}
      aria-busy={isOpening}
      disabled={isOpening}
      onPress={() => void open()}
      style={styles.place}
    >
      <VariantView variant="Gray02" style={styles.card}>
        <AppIcon icon={item.fileType === 'pdf' ? pdfIcon : wordIcon} size={40} />
        <AppText look="text" strong numberOfLines={1} ellipsizeMode="middle" style={styles.line}>
          {item.name}
        </AppText>
        {pages === undefined || isOpening ? (
          <View style={styles.waiting}>
            <AppSpinner size={14} />
          </View>
        ) : (
          <AppText look="tiny" variant="GrayBase" numberOfLines={1} style={styles.line}>
            {fileCaption({ pages, size: item.size })}
          </AppText>
        )}
      </VariantView>
    </Touchable>
  );
});

const KILO = 1024;

/** Pages and size of a document, as far as they are known. */
function fileCaption({ pages = 0, size = 0 }: { pages?: number; size?: number }): string {
  const megabytes = Math.round(size / KILO / KILO);
  const parts = [
    pages > 0 ? countLabel(pages, strings.pagesWord) : '',
    !size
      ? ''
      : megabytes
        ? `${megabytes} ${strings.megabyte}`
        : `${Math.round(size / KILO)} ${strings.kilobyte}`,
  ];
  return parts.filter(Boolean).join(' - ');
}

const styles = StyleSheet.create({
  place: { width: '48%' },
  card: {
    minHeight: height(132),
    gap: down.close,
    padding: across.edge,
    borderRadius: corner.box,
    alignItems: 'center',
  },
  line: { alignSelf: 'stretch' },
  waiting: { height: 18, justifyContent: 'center' },
});
