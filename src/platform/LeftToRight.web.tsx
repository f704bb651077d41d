import { View } from 'react-native';
import type { LeftToRight as Phone } from './LeftToRight';

const ltr = { dir: 'ltr' };

export const LeftToRight: typeof Phone = (props) => <View {...ltr} {...props} />;
