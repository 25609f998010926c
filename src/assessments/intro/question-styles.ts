import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';

/**
 * For question pages whose emblem stands at a fixed distance from the top.
 * @deprecated Nothing uses it; take `QuestionFrame`.
 */
export const styles = StyleSheet.create({
  optionsContainer: {
    justifyContent: 'space-between',
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: '#FFFFFF',
  },
  iconContainer: {
    position: 'absolute',
    top: height(110),
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.25,
  },
  radioBtnLabelStyle: { fontSize: 16, marginHorizontal: 10, textAlign: 'center' },
  joiningWrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: width(16),
    paddingVertical: 10,
  },
  joiningNowTouch: {
    width: width(183),
    height: height(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: height(8),
  },
});
