import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { CommunicateOptionsItem } from './CommunicateOptionsItem';
import { type AcceptedMethodValue, methodsOf } from './methods';

/** The choice is seen to be made before it goes out. */
const SHOWN_FOR = 500;

interface CommunicateOptionsProps {
  handleSubmit: (method: AcceptedMethodValue) => void;
  isLoading: boolean;
}

/** Asks how the session is to be held. The first tap counts; draw it anew for another choice. */
export function CommunicateOptions({ handleSubmit, isLoading }: CommunicateOptionsProps) {
  const { appointment } = useContext(ChatContext);
  const [chosen, setChosen] = useState<AcceptedMethodValue>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  if (appointment.status !== 'on-going' && appointment.status !== 'pending') return null;

  const choose = (method: AcceptedMethodValue) => {
    if (timer.current !== undefined) return;
    setChosen(method);
    timer.current = setTimeout(() => handleSubmit(method), SHOWN_FOR);
  };
  return (
    <View style={styles.block}>
      <AppText look="text" strong accessibilityRole="header">
        {strings.favCommunicationMethod}
      </AppText>
      <View accessibilityRole="radiogroup" aria-label={strings.favCommunicationMethod} style={styles.list}>
        {methodsOf(appointment.consultant).map((method) => (
          <CommunicateOptionsItem
            key={method.value}
            item={method}
            isActive={method.value === chosen}
            isLoading={isLoading}
            onSelectedIndex={() => choose(method.value)}
          />
        ))}
        {isLoading ? (
          <View style={styles.cover}>
            <AppSpinner />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: across.edge, gap: down.near },
  list: { gap: down.close },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
