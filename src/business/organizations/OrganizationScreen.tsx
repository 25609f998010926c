import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { hasWords } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { type OrganizationRecord, useOrganizations } from '@/server/business';
import { pictureAddress } from '@/server/consultants/picture-address';
import { extendResult } from '@/server/query';
import { useGuestStep } from '@/shared/guest-step';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { RequestStrip } from '../requests/RequestStrip';
import { OrganizationBottomSheet } from './OrganizationBottomSheet';
import { RequestAddOrganizationBottomSheet } from './RequestAddOrganizationBottomSheet';

/** Where patients find the university or public body that they belong to. */
export default function OrganizationScreen() {
  const [search, setSearch] = useState('');
  const verification = useSheet<OrganizationRecord>();
  const request = useSheet();
  const verify = useGuestStep(verification.open);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <PageHeading>{strings.organizationsPage}</PageHeading>
      <View style={styles.top}>
        <SearchField
          placeholder={strings.searchForOrganization}
          maxLength={16}
          delay={700}
          onSearch={setSearch}
        />
        <RequestStrip
          question={strings.halvio_organization_contact_us}
          btnText={strings.halvio_business_contact_us_title}
          onPress={() => request.open()}
        />
      </View>
      <HalvioOrganizationsList search={search} onPress={verify} />
      <OrganizationBottomSheet
        isOpenModal={verification.show}
        onClose={verification.onClose}
        currentOraginzation={verification.value}
      />
      <RequestAddOrganizationBottomSheet state={request} />
    </AppScreenContainer>
  );
}

interface HalvioOrganizationsListProps {
  search: string;
  onPress: (organization: OrganizationRecord) => void;
}

/** Two cards stand side by side on a phone. */
function HalvioOrganizationsList({ search, onPress }: HalvioOrganizationsListProps) {
  const columns = useIsBigScreen().isBigScreen ? 4 : 2;
  const organizations = useOrganizations();
  const found = organizations.data?.filter(({ name }) => name && hasWords(name, search));
  return (
    <PagedList
      pages={extendResult(organizations, { data: found })}
      inColumns={columns}
      renderItem={({ item }) => <HalvioOragnizationCard item={item} onPress={() => onPress(item)} />}
      placeholder={<LoadingOrganizations columns={columns} />}
      problem={{ title: strings.organizationsNotLoaded }}
      // What to do when none is found stands above the list.
      empty={null}
      lineStyle={styles.line}
      contentContainerStyle={styles.list}
    />
  );
}

interface HalvioOragnizationCardProps {
  item: OrganizationRecord;
  onPress: () => void;
}

function HalvioOragnizationCard({ item, onPress }: HalvioOragnizationCardProps) {
  const { Gray03 } = useColors();
  return (
    <Touchable activeOpacity={0.7} onPress={onPress} style={[styles.card, { borderColor: Gray03 }]}>
      <ImageWithBlurhash
        imageUri={pictureAddress(item.imageUrl)}
        blurhash={item.imageBlurhash}
        resizeMode="contain"
        imageStyle={styles.logo}
      />
      <AppText look="note" strong textAlign="center" numberOfLines={2}>
        {item.name}
      </AppText>
    </Touchable>
  );
}

const LoadingOrganizations = ({ columns }: { columns: number }) => (
  <Row style={styles.loading}>
    {Array.from({ length: 10 }, (_, at) => (
      <AppShimmerPlaceholder
        key={at}
        style={[styles.card, styles.loadingCard, { flexBasis: `${Math.floor(88 / columns)}%` }]}
      />
    ))}
  </Row>
);

const styles = StyleSheet.create({
  top: { gap: down.edge, paddingHorizontal: across.edge, paddingBottom: down.edge },
  list: { paddingHorizontal: across.edge },
  line: { paddingBottom: down.edge },
  card: {
    minHeight: height(100),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    padding: across.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  logo: { width: width(30), height: width(30) },
  loading: { flexWrap: 'wrap', gap: across.edge },
  loadingCard: { flexGrow: 1, borderWidth: 0 },
});
