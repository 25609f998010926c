import { StyleSheet } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { envConfig } from '@/foundation/env-config';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { type PreAuthorizationRequestRecord, useApprovalsList } from '@/server/insurance';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { StatusPill } from '@/ui-kit/states/StatusPill';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { noInsuranceIcon } from '../icons';
import { InsurerMark, insurerName } from '../insurers';

/** What insurers have said to each request to pay for a session. */
export default function ApprovalsScreen() {
  const approvals = useApprovalsList();
  return (
    <>
      <CollectionScreen title={strings.insuranceApprovals} pages={approvals}>
        {(frame) => (
          <PagedList
            {...frame}
            inColumns
            hideIndicator
            pages={approvals}
            renderItem={({ item }) => <ApprovalItem item={item} />}
            placeholder={<LoadingApprovals />}
            empty={
              <ListNote icon={noInsuranceIcon} title={strings.noApprovals} hint={strings.noApprovalsHint} />
            }
            contentContainerStyle={styles.list}
          />
        )}
      </CollectionScreen>
      <ReloadProblem pages={approvals} />
    </>
  );
}

/** The insurers' ids at the clearing service, in the order of `insuranceCompanies`. */
const payers = ['7001571327', '7001593321', '7000911508'];

type Badge = { text: string; look: Record<'ground' | 'text', ColorName> };

function badgeOf(status: string): Badge {
  switch (status.toLowerCase()) {
    case 'approved':
      return { text: strings.accepted, look: { ground: 'GreenBase', text: 'BlackBase' } };
    case 'need-additional-info':
      return { text: strings.needInfo, look: { ground: 'Blue02', text: 'BlackBase' } };
    case 'rejected':
      return { text: strings.rejected, look: { ground: 'Red02', text: 'RedBase' } };
    case 'queued':
      return { text: strings.queued, look: { ground: 'OrangeBase', text: 'BlackBase' } };
    default:
      return { text: strings.unknown, look: { ground: 'WhiteBase', text: 'BlackBase' } };
  }
}

function ApprovalItem({ item }: { item: PreAuthorizationRequestRecord }) {
  const company = envConfig.insuranceCompanies[payers.indexOf(item.payerId)] ?? '';
  const { text, look } = badgeOf(item.status);
  return (
    <VariantView {...hiddenFromRecordings} borderVariant="Gray03" style={styles.card}>
      <Row alignItems="center" style={styles.insurer}>
        {company ? (
          <InsurerMark companyName={company} />
        ) : (
          <VariantView variant="Gray02" style={styles.mark} />
        )}
        <AppText look="text" strong numberOfLines={2} style={styles.name}>
          {insurerName(company)}
        </AppText>
      </Row>
      <VariantView borderVariant="Gray03" style={styles.line} />
      <Row alignItems="center" justifyContent="space-between" style={styles.status}>
        <AppText look="text" strong>{`#${item.transactionId}`}</AppText>
        <StatusPill look={look}>{text}</StatusPill>
      </Row>
    </VariantView>
  );
}

const LoadingApprovals = () =>
  Array.from({ length: 5 }, (_, at) => (
    <VariantView key={at} borderVariant="Gray03" style={styles.card}>
      <Row alignItems="center" style={styles.insurer}>
        <AppShimmerPlaceholder width={MARK} height={MARK} style={styles.round} />
        <AppShimmerPlaceholder width={width(140)} height={24} style={styles.bar} />
      </Row>
      <VariantView borderVariant="Gray03" style={styles.line} />
      <Row justifyContent="space-between">
        <AppShimmerPlaceholder width={width(80)} height={20} style={styles.bar} />
        <AppShimmerPlaceholder width={width(80)} height={20} style={styles.bar} />
      </Row>
    </VariantView>
  ));

const MARK = width(54);

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  card: {
    marginBottom: down.edge,
    padding: across.edge,
    gap: down.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  insurer: { gap: across.near },
  mark: { width: MARK, height: MARK, borderRadius: corner.round },
  name: { flex: 1 },
  line: { borderTopWidth: 1 },
  status: { gap: across.close },
  round: { borderRadius: corner.round },
  bar: { borderRadius: corner.field },
});
