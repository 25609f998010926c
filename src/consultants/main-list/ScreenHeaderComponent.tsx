/*
 * Puts the name field into the app header's title and passes its props through unchanged, so the
 * caller owns the text. An empty fragment fills the second icon's place, so nothing shows there.
 */
import { SearchField, type SearchFieldProps } from '@/consultants/name-search/SearchField';
import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { Spacer } from '@/ui-kit/view/Spacer';

/** The way back, and the field for a name beside it. */
export const ScreenHeaderComponent = (field: SearchFieldProps) => (
  <AppHeader
    hideBorder
    style={styles.header}
    titleComponent={
      <>
        <Spacer width={12} />
        <SearchField {...field} />
      </>
    }
    secondIconComponent={<></>}
  />
);

/**
 * Sizes are scaled once, when the module loads.
 */
const styles = StyleSheet.create({ header: { paddingVertical: height(12), paddingHorizontal: width(16) } });
