import { useEffect, useState } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useColors } from '@/foundation/theme';
import { onBackPress } from '@/platform/back';
import { type LoggedRequest, useRequestLog } from '@/server/request-log';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

const asText = (value: unknown) =>
  typeof value === 'string' ? value : (JSON.stringify(value, null, 2) ?? '');

const outcome = ({ status, milliseconds }: LoggedRequest) =>
  milliseconds === undefined ? '…' : `${status ?? '✕'} · ${milliseconds} ms`;

function Details({ request }: { request: LoggedRequest }) {
  const { headers, body, replyHeaders, reply } = request.details();
  const sections = {
    Address: request.address,
    Headers: headers,
    Body: body,
    'Reply headers': replyHeaders,
    Reply: reply,
  };
  return (
    <ScrollView contentContainerStyle={{ padding: across.edge, gap: down.edge }}>
      {Object.entries(sections).map(([title, value]) => (
        <View key={title} style={{ gap: down.tight }}>
          <AppText look="note" strong textAlign="left">
            {title}
          </AppText>
          <AppText look="tiny" variant="GrayBase" textAlign="left" selectable>
            {asText(value)}
          </AppText>
        </View>
      ))}
    </ScrollView>
  );
}

/** The requests of this run, for developers. Builds for patients record none. */
export default function LoggerScreen() {
  const navigation = useRootNavigation();
  const colors = useColors();
  const requests = useRequestLog();
  const [openId, setOpenId] = useState<number>();
  const open = requests.find(({ id }) => id === openId);

  useEffect(() => {
    if (openId === undefined) return undefined;
    return onBackPress(() => {
      setOpenId(undefined);
      return true;
    });
  }, [openId]);

  return (
    <AppScreenContainer>
      <AppHeader
        title="loggers"
        hideBorder
        action={() => (open ? setOpenId(undefined) : navigation.goBack())}
      />
      {open ? (
        <Details request={open} />
      ) : (
        <FlatList
          data={requests}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <Touchable
              accessibilityRole="button"
              onPress={() => setOpenId(item.id)}
              style={{
                padding: across.edge,
                gap: down.tight,
                borderBottomWidth: 1,
                borderBottomColor: colors.Gray03,
              }}
            >
              <AppText look="note" textAlign="left" numberOfLines={2}>
                {`${item.method} ${item.address}`}
              </AppText>
              <AppText look="tiny" variant="GrayBase" textAlign="left">
                {outcome(item)}
              </AppText>
            </Touchable>
          )}
        />
      )}
    </AppScreenContainer>
  );
}
