import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import {
  type MainClinicRecord,
  type SubClinicRecord,
  useMainClinics,
  useSecondaryClinics,
} from '@/server/consultants';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { ClinicCard, type ClinicCardItem, ClinicCardSkelton } from './ClinicCard';

interface Choice<Clinic> {
  onClinicSelected: (clinic: Clinic) => void;
  /** The clinic that was chosen, while the next screen is still loading. */
  busyId?: string;
  /** Lies in a sheet, which is dragged too. */
  gestureHandler?: boolean;
}

interface ClinicListProps<Clinic> extends Choice<Clinic> {
  pages: Pages<Clinic>;
  header: ReactNode;
  placeholder: ReactNode;
}

type Listed = ClinicCardItem & { _id: string };

function ClinicList<Clinic extends Listed>(props: ClinicListProps<Clinic>) {
  const { pages, header, placeholder, onClinicSelected, busyId, gestureHandler } = props;
  return (
    <PagedList
      pages={pages}
      inColumns
      gestureHandler={gestureHandler}
      ListHeaderComponent={pages.data?.length ? <View style={styles.header}>{header}</View> : null}
      placeholder={<View style={styles.placeholders}>{placeholder}</View>}
      empty={<ListNote icon={emptyIcon} title={strings.noClinics} />}
      lineStyle={styles.line}
      renderItem={({ item }) => (
        <ClinicCard item={item} isBusy={item._id === busyId} onClinicSelected={onClinicSelected} />
      )}
    />
  );
}

export function PrimaryClinicHOC(choice: Choice<MainClinicRecord>) {
  const clinics = useMainClinics();
  const { data: settings } = useAppSettings();
  const title = localText(settings?.mainClinicsTitle);
  return (
    <ClinicList
      {...choice}
      pages={clinics}
      header={<PrimaryClinicTitle title={title} />}
      placeholder={<Placeholders count={6} title={<PrimaryClinicTitleSkelton />} />}
    />
  );
}

interface SecondaryClinicProps extends Choice<SubClinicRecord> {
  mainClinicId: string;
  subClinicCount?: number;
}

export function SecondaryClinicHOC({ mainClinicId, subClinicCount, ...choice }: SecondaryClinicProps) {
  const clinics = useSecondaryClinics({ mainClinicId });
  return (
    <ClinicList
      {...choice}
      pages={clinics}
      header={<SecondaryClinicTitle description={clinics.data?.[0]?.mainClinic.description ?? ''} />}
      placeholder={<Placeholders count={subClinicCount || 6} title={<SecondaryClinicTitleSkelton />} />}
    />
  );
}

/** A blank keeps its height until the title is known. */
const PrimaryClinicTitle = ({ title }: { title: string }) => <AppText look="text">{title || ' '}</AppText>;

const SecondaryClinicTitle = ({ description }: { description: string }) => (
  <AppText look="text" variant="GrayBase">
    {description}
  </AppText>
);

const Placeholders = ({ count, title }: { count: number; title: ReactNode }) => (
  <>
    {title}
    {Array.from({ length: count }, (_, at) => (
      <ClinicCardSkelton key={at} />
    ))}
  </>
);

const PrimaryClinicTitleSkelton = () => <Bars widths={['80%', '50%']} />;
const SecondaryClinicTitleSkelton = () => <Bars widths={['60%', '90%', '50%']} />;

const Bars = ({ widths }: { widths: `${number}%`[] }) => (
  <View style={styles.bars}>
    {widths.map((width) => (
      <AppShimmerPlaceholder key={width} width={width} height={height(15)} style={styles.bar} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  header: { paddingTop: down.apart, paddingBottom: down.edge, paddingHorizontal: across.edge },
  line: { paddingHorizontal: across.edge, paddingBottom: down.near },
  placeholders: { paddingTop: down.apart, paddingHorizontal: across.edge, gap: down.near },
  bars: { gap: height(5), marginBottom: down.tight },
  bar: { borderRadius: corner.box },
});
