import 'react-native';

declare module 'react-native' {
  interface TextProps {
    /** Shown as it is: a name, a code, whatever a user wrote. Its children included. */
    notranslate?: boolean;
  }
}
