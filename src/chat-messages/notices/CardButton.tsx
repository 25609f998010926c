/*
 * Fits `ActionButton` to the cards of the chat by giving it smaller measures and passing the
 * remaining props on as they come.
 */
import { StyleSheet } from 'react-native';
import { across, corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { ActionButton } from '@/ui-kit/button/ActionButton';

interface CardButtonProps {
  label: string;
  onPress?: () => void;
  isLoading?: boolean;
  kind?: 'main' | 'secondary';
  enabled?: boolean;
}

/** The button of a card in the chat, smaller than that of a page. */
export const CardButton = ({ label, ...rest }: CardButtonProps) => (
  <ActionButton btnText={label} btnStyle={styles.button} textBtnStyle={styles.label} {...rest} />
);

/**
 * The height is fixed, but the width is a minimum, so a longer label can widen the button.
 */
const styles = StyleSheet.create({
  button: {
    height: height(40),
    minWidth: width(96),
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
  },
  label: { fontSize: 13 },
});
