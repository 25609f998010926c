import { type ReactNode } from 'react';
import { StyleSheet, type DimensionValue, type ViewProps, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { isPhoneApp } from '@/platform/device';
import { PlainView } from '../view/Plain';
import { Sweep } from './Sweep';

interface AppShimmerPlaceholderProps extends ViewProps {
  width?: DimensionValue;
  height?: DimensionValue;
  /** The content has come, and replaces the shimmer. */
  visible?: boolean;
  shimmerColors?: readonly string[];
  children?: ReactNode;
}

const grays = ['#E1E9EE', '#F2F8FC', '#E1E9EE'];

function gradient(colors: readonly string[]): ViewStyle {
  const image = `linear-gradient(90deg, ${colors.join(', ')})`;
  return isPhoneApp ? { experimental_backgroundImage: image } : ({ backgroundImage: image } as ViewStyle);
}

/** Replaces a text or a picture that is loading. Pages begin with dozens of these, so they are simple. */
export function AppShimmerPlaceholder(props: AppShimmerPlaceholderProps) {
  const { width, height = 15, visible = false, shimmerColors = grays, style, children, ...rest } = props;
  const rtl = useRtl();
  const still = useReducedMotion();
  if (visible) return children;
  return (
    <PlainView
      aria-hidden
      {...rest}
      style={[styles.block, { width, height, backgroundColor: shimmerColors[0] }, style]}
    >
      {still ? null : <Sweep leftwards={rtl} style={[StyleSheet.absoluteFill, gradient(shimmerColors)]} />}
    </PlainView>
  );
}

const styles = StyleSheet.create({ block: { overflow: 'hidden', position: 'relative' } });
