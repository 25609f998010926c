import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { asRecord, asText, localText } from '@/server/app-types';
import { useEventDetailsHook } from '@/server/events';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Holds the place of an event's page. Members of a group that meets in the app find its chat here. */
export default function LaterEventScreen() {
  const { eventId = '', eventItem } = useRouteParams<'mettingdetails'>();
  const { data } = useEventDetailsHook(eventId || asText(asRecord(eventItem)._id));
  const event = data?.event;
  const navigation = useRootNavigation();
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={localText(event?.titleV2)} />
      <LaterNotice />
      {event?.isInsideApp && event.isSubscribed ? (
        <View style={styles.foot}>
          <ActionButton
            btnText={strings.groupChat}
            onPress={() =>
              navigation.navigate('event-chat', { eventId: event._id, initialStatus: event.status })
            }
          />
        </View>
      ) : null}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
