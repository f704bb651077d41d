import { View, type ViewProps } from 'react-native';

/** What shows the passing of time runs from left to right in every language. */
export const LeftToRight = (props: ViewProps) => <View {...props} style={[props.style, { direction: 'ltr' }]} />;
