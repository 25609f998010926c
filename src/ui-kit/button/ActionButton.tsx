import { StyleSheet } from 'react-native';
import { corner, tall } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { useErrorsAgain } from '@/ui-kit/view/standing-errors';
import { AppButton, type AppButtonProps } from './AppButton';

interface ActionButtonProps extends AppButtonProps {
  /** `destructive` is for actions that can't be undone: deleting, logging out. */
  kind?: 'main' | 'secondary' | 'destructive';
}

/** `AppButton` with the app's usual look, so that a screen only says what its button does. */
export function ActionButton({
  kind = 'main',
  enabled = true,
  btnStyle,
  onPress,
  ...rest
}: ActionButtonProps) {
  const colors = useColors();
  const sayErrorsAgain = useErrorsAgain(rest.isLoading ?? false);
  const press = () => {
    if (kind === 'main') sayErrorsAgain();
    onPress?.();
  };
  const looks = {
    main: {
      textColor: enabled ? colors.WhiteBase : colors.GrayBase,
      backgroundColor: colors.BlueBase,
      loadingBackgroundColor: colors.BlueBase,
      inActiveBackgroundColor: colors.Gray01,
      loadingBtnColor: colors.WhiteBase,
      border: null,
    },
    secondary: {
      textColor: enabled ? colors.BlueBase : colors.GrayBase,
      backgroundColor: colors.white,
      loadingBackgroundColor: colors.white,
      inActiveBackgroundColor: colors.white,
      loadingBtnColor: colors.BlueBase,
      border: { borderWidth: 1, borderColor: colors.Gray01 },
    },
    destructive: {
      textColor: enabled ? colors.white : colors.GrayBase,
      backgroundColor: colors.redDanger,
      loadingBackgroundColor: colors.redDanger,
      inActiveBackgroundColor: colors.lighterGreyBackground,
      loadingBtnColor: colors.white,
      border: null,
    },
  };
  const { border, ...look } = looks[kind];
  return (
    <AppButton
      hideSvgIcon
      activeOpacity={0.75}
      enabled={enabled}
      {...look}
      {...rest}
      onPress={press}
      btnStyle={[styles.button, border, btnStyle]}
    />
  );
}

const styles = StyleSheet.create({ button: { height: tall.button, borderRadius: corner.box } });
