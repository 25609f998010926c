import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { notePatient, pause, rememberPlace, useIsDrawn } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isIos, isPhoneApp } from '@/platform/device';
import { type LocalFile, keepFile } from '@/platform/files';
import { PdfView } from '@/platform/pdf';
import { type DocumentFile, useDocumentFile } from '@/server/medical';
import { NotifService } from '@/server/notifications';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { downloadIcon } from '@/ui-kit/icons/medical';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon, offlineIcon } from '@/ui-kit/lists/note-icons';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Among the downloads of an Android phone. */
const FOLDER = 'Halvio';

/** Milliseconds until an iPhone has removed the window of a sheet that has closed. */
const WINDOW_GONE = 400;

/** A viewer that opened from that window would go with it, and the empty window would take all touches. */
async function openLater(found: LocalFile) {
  await pause(WINDOW_GONE);
  await keepFile(found, FOLDER).catch(() => {});
}

interface DocumentPdfDownloadProps {
  document: DocumentFile;
  /** What screen readers call it. */
  title: string;
  /** Closes the sheet around it before an iPhone opens its own viewer, which comes afterwards. */
  onClose?: (afterwards: () => void) => void;
}

/** Shows a document of the patient's and saves it on the device. */
export function DocumentPdfDownload(props: DocumentPdfDownloadProps) {
  const { name, lang } = props.document;
  // What is said about one document must not stand under the next.
  return <OpenDocument key={`${name} ${lang}`} {...props} />;
}

type Outcome = 'busy' | 'saved' | 'failed' | 'offline';

function OpenDocument({ document, title, onClose }: DocumentPdfDownloadProps) {
  const { bottom } = useCustomInsets();
  const { data: file, isError, isPaused, isRefetching, refetch } = useDocumentFile(document);
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  // A request can fail a moment before the device notices that it is offline.
  const isOffline = isPaused || (isError && !isConnected);
  const [isDamaged, setIsDamaged] = useState(false);
  const [outcome, setOutcome] = useState<Outcome>();
  const isDrawn = useIsDrawn();

  const keep = async (found: LocalFile) => {
    if (isIos && onClose) return onClose(() => void openLater(found));
    const kept = await keepFile(found, FOLDER);
    if (kept !== 'saved') return setOutcome(undefined);
    setOutcome('saved');
    // A browser tells of its downloads by itself.
    if (isPhoneApp) NotifService.showLocalNotification(found.name, found.name, strings.savedSuccess);
  };
  const save = async () => {
    if (!file && isOffline) return setOutcome('offline');
    setOutcome('busy');
    const isStillHere = rememberPlace();
    const isSamePatient = notePatient();
    try {
      const found = file ?? (await refetch({ throwOnError: true })).data;
      // An iPhone would open it over whatever the patient does by now. Others save it, as they were asked to.
      const isWanted = isIos ? isDrawn() && isStillHere() : isSamePatient();
      if (found && isWanted) await keep(found);
      else setOutcome(undefined);
    } catch {
      setOutcome('failed');
    }
  };

  const retry = () => {
    setOutcome(undefined);
    void refetch();
  };
  const isOnlineAgain = outcome === 'offline' && !isOffline;

  const news = {
    saved: strings.savedSuccess,
    failed: strings.someThingWentWrong,
    offline: strings.makeSureYourConnected,
  };
  return (
    <View {...hiddenFromRecordings} style={styles.page}>
      <VariantView variant="Gray02" style={styles.document}>
        {file && !isDamaged ? (
          <PdfView document={file} title={title} waiting={<AppLoading />} onFail={() => setIsDamaged(true)} />
        ) : isDamaged ? (
          <ListNote icon={emptyIcon} title={strings.documentNotShown} hint={strings.documentNotShownHint} />
        ) : isOffline ? (
          <ListNote icon={offlineIcon} title={strings.noInternet} hint={strings.noInternetDesc} />
        ) : !document.address || (isError && !isRefetching) ? (
          <ListNote icon={emptyIcon} title={strings.documentNotLoaded} hint={strings.documentNotLoadedHint}>
            <ActionButton
              kind="secondary"
              btnText={strings.tryAgain}
              onPress={retry}
              btnStyle={styles.retry}
            />
          </ListNote>
        ) : (
          <AppLoading />
        )}
      </VariantView>
      <VariantView variant="WhiteBase" style={[styles.footer, { paddingBottom: down.edge + bottom }]}>
        <LiveView role="status">
          {outcome && outcome !== 'busy' && !isOnlineAgain ? (
            <AppText look="text" variant={outcome === 'saved' ? 'GreenBase' : 'RedBase'} textAlign="center">
              {news[outcome]}
            </AppText>
          ) : null}
        </LiveView>
        <ActionButton
          btnText={strings.downloadNow}
          hideSvgIcon={false}
          svgIcon={downloadIcon}
          isLoading={outcome === 'busy'}
          onPress={() => void save()}
        />
      </VariantView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  document: { flex: 1 },
  retry: { marginTop: down.apart, paddingHorizontal: across.far },
  footer: { gap: down.close, paddingHorizontal: across.edge, paddingTop: down.near },
});
