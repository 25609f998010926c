import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ZiriduOrderRecord } from '@/server/medical';
import { MedicalTestEmptyComponentSvg } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList, type PagedListProps } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { MedicalTestLoadingPlaceHolder } from './MedicalTestCard';

type MedicalTestListProps = PagedListProps<ZiriduOrderRecord>;

/** Laboratory orders in cards. Takes what the frame around it asks of a list. */
export const MedicalTestList = (props: MedicalTestListProps) => (
  <PagedList
    {...props}
    inColumns
    hideIndicator
    onEndReachedThreshold={0.2}
    placeholder={
      <PlaceholderCards count={4}>
        <MedicalTestLoadingPlaceHolder />
      </PlaceholderCards>
    }
    empty={<MedicalTestEmptyListComponent />}
    footer={
      <View style={styles.footer}>
        {props.pages.isFetchingNextPage ? (
          <PlaceholderCards count={1}>
            <MedicalTestLoadingPlaceHolder />
          </PlaceholderCards>
        ) : null}
      </View>
    }
    lineStyle={styles.line}
    contentContainerStyle={styles.list}
  />
);

export const MedicalTestEmptyListComponent = () => (
  <ListNote
    icon={MedicalTestEmptyComponentSvg}
    title={strings.noMedicalTestTitle}
    hint={strings.noMedicalTestDetails}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  line: { marginBottom: down.edge },
  footer: { minHeight: down.far },
});
