import { createStackNavigator } from '@react-navigation/stack';

export const createScreenStack = createStackNavigator;
