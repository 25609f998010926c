/** The library's own field asks for a native node on every blur, which a browser has none of. */
export { TextInput as SheetTextInput } from 'react-native';
