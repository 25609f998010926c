import { View } from 'react-native';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';

export function LoadingComponent() {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' }}>
      <AppSpinner size={40} color="#486DF6" />
    </View>
  );
}
