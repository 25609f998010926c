import { isValidElement, type ReactElement, use } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { MoreContext } from './more-context';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall, TOUCH } from '@/foundation/look';
import { isIpad, width, height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { notificationsIcon } from '@/ui-kit/icons/rows';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CopyButton } from './CopyButton';

export interface PatientProfileItemProps {
  /** Markup of the leading icon. */
  firstSvg?: string;
  firstText?: string;
  /** Replaces the title. */
  customFirstText?: ReactElement;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  /** Stands at the end of the title's line. */
  secondText?: string;
  /** Adds a button behind the second text that copies this. */
  textToCopy?: string | number;
  /** Caption of a small button that runs `btnAction` too. */
  btnText?: string;
  btnAction?: () => void;
  textSideValue?: string | number | ReactElement;
  textSideStyle?: StyleProp<TextStyle>;
  /** If given, the place of the side value is kept while that loads or is empty. */
  textSideContainerStyle?: StyleProp<ViewStyle>;
  isLoadingSideValue?: boolean;
  /** Markup of the trailing icon, or a control that handles its own presses. */
  secondSvg?: string | ReactElement;
  /** Count on the leading icon. */
  numberOverSvg?: number;
  /** Shows a bell in front. */
  notification?: boolean;
  /** Without a connection, the More tab can then stop the press. */
  checkInternet?: boolean;
}

/** A row of a menu: icon, title, value and chevron. */
export function PatientProfileItem(props: PatientProfileItemProps) {
  const { firstText, secondText, textSideValue, btnText, btnAction, secondSvg, checkInternet = true } = props;
  const isStopped = use(MoreContext);
  const press = () => {
    if (!checkInternet || isStopped?.() !== true) btnAction?.();
  };
  // The button lies behind the rest and is named by all texts, so that the controls stay separate.
  const said = [
    firstText,
    props.numberOverSvg,
    secondText,
    isValidElement(textSideValue) ? null : textSideValue,
  ];
  const label = btnAction && firstText ? said.filter(Boolean).join(', ') : undefined;

  return (
    <Row alignItems="center" style={styles.row}>
      {btnAction ? (
        <Touchable activeOpacity={1} aria-label={label} onPress={press} style={styles.whole} />
      ) : null}
      <RowLead icon={props.firstSvg} count={props.numberOverSvg} isBell={props.notification} />
      <Row alignItems="center" style={styles.texts}>
        <Row aria-hidden={label ? true : undefined} alignItems="center" style={styles.title}>
          {props.customFirstText ?? (
            <AppText
              variant="fontDark"
              look="body"
              strong
              size={isIpad ? 14 : 17}
              numberOfLines={props.numberOfLines ?? 1}
              style={[styles.firstText, props.textStyle]}
            >
              {firstText}
            </AppText>
          )}
        </Row>
        {secondText ? (
          <Row alignItems="center" style={styles.second}>
            <View style={styles.untouched}>
              <AppText
                aria-hidden={label ? true : undefined}
                variant="fontGrey"
                look="note"
                size={isIpad ? 12 : 13}
              >
                {secondText}
              </AppText>
            </View>
            {/* Stands behind the text. In front, it would take taps that are meant for the row. */}
            {props.textToCopy === undefined ? null : <CopyButton text={String(props.textToCopy)} />}
          </Row>
        ) : null}
      </Row>
      {btnText ? (
        <Touchable activeOpacity={0.7} onPress={btnAction} style={styles.buttonPlace}>
          <SmallButton text={btnText} />
        </Touchable>
      ) : null}
      <SideValue {...props} isHidden={Boolean(label)} />
      {typeof secondSvg === 'string' ? (
        // Only for fingers, since it does the same as the row.
        <Touchable
          aria-hidden
          focusable={false}
          importantForAccessibility="no-hide-descendants"
          hitSlop={10}
          onPress={btnAction}
        >
          <SvgMarkup xml={secondSvg} width={width(24)} height={width(24)} />
        </Touchable>
      ) : (
        secondSvg
      )}
    </Row>
  );
}

function SmallButton({ text }: { text: string }) {
  const { darkBackgroundColor } = useColors();
  return (
    <View style={[styles.button, { backgroundColor: darkBackgroundColor }]}>
      <AppText look="note" strong variant="white">
        {text}
      </AppText>
    </View>
  );
}

function SideValue(props: PatientProfileItemProps & { isHidden: boolean }) {
  const { textSideValue: value, textSideContainerStyle: container, isLoadingSideValue: isLoading } = props;
  const { darkBackgroundColor } = useColors();
  const text = (
    <AppText
      aria-hidden={props.isHidden || undefined}
      variant="darkBackgroundColor"
      look="note"
      strong
      style={props.textSideStyle}
    >
      {value}
    </AppText>
  );
  const shown = isValidElement(value) ? value : text;
  return (
    <>
      {isLoading && value ? <ActivityIndicator size="small" color={darkBackgroundColor} /> : null}
      {/* Android's own text takes each touch, whatever its style says. A view around it lets them through. */}
      {container || (value && !isLoading) ? (
        <View style={[styles.untouched, container]}>{container ? text : shown}</View>
      ) : null}
    </>
  );
}

interface RowLeadProps {
  icon?: string;
  count?: number;
  isBell?: boolean;
}

/** The icon at the beginning of a menu row, with its count. */
function RowLead({ icon, count = 0, isBell = false }: RowLeadProps) {
  const rtl = useRtl();
  const { redBackground } = useColors();
  const side = width(isIpad ? 21 : 23);
  return (
    <VariantView
      aria-hidden
      variant="greyBorder2"
      style={[
        styles.circle,
        rtl ? { marginLeft: across.near } : { marginRight: across.near },
        // The bell takes presses, so that they don't open the row.
        { pointerEvents: isBell ? 'auto' : 'none' },
      ]}
    >
      {isBell ? (
        <View>
          <SvgMarkup xml={notificationsIcon} width={width(24)} height={width(24)} />
          <BellCount key={count} count={count} />
        </View>
      ) : (
        <>
          {icon ? <SvgMarkup xml={icon} width={side} height={side} /> : null}
          {count ? (
            <View
              style={[
                styles.badge,
                styles.plainBadge,
                rtl ? { right: 0 } : { left: 0 },
                { backgroundColor: redBackground },
              ]}
            >
              <AppText look="badge" variant="white" textAlign="center">
                {count}
              </AppText>
            </View>
          ) : null}
        </>
      )}
    </VariantView>
  );
}

/** Drawn again for every count, so that each change is visible. */
function BellCount({ count }: { count: number }) {
  const { RedBase } = useColors();
  if (count <= 0) return null;
  return (
    <Animated.View
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      style={[styles.badge, styles.bellBadge, { backgroundColor: RedBase }]}
    >
      <AppText size={count > 99 ? 8 : 10} weight="500" variant="white" textAlign="center">
        {count > 99 ? '+99' : count}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, marginHorizontal: across.edge, pointerEvents: 'box-none' },
  whole: { ...StyleSheet.absoluteFill, borderRadius: corner.box },
  // The second text goes below a title that leaves it no room.
  texts: { flex: 1, flexWrap: 'wrap', columnGap: across.close, pointerEvents: 'box-none' },
  title: { flexGrow: 1, flexShrink: 1, pointerEvents: 'none' },
  firstText: { flexShrink: 1 },
  second: { gap: across.tight, pointerEvents: 'box-none' },
  untouched: { pointerEvents: 'none' },
  buttonPlace: { marginHorizontal: across.close },
  button: {
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.box,
  },
  circle: {
    width: width(40),
    height: width(40),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  plainBadge: { top: 0, minWidth: width(22), height: width(22) },
  bellBadge: { top: -height(6), right: 0, minWidth: width(16), height: width(16) },
});
