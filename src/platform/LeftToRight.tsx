import { View, type ViewProps } from 'react-native';

/**
 * What shows the passing of time runs from left to right in every language. A field in it says `textAlign: 'left'`, or an
 * iPhone would begin it on the right in Arabic.
 */
export const LeftToRight = (props: ViewProps) => <View {...props} style={[props.style, { direction: 'ltr' }]} />;
