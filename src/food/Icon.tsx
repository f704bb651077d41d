import type { ComponentType } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { later } from '#/ui/later';

interface GlyphProps {
  name: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** A name that the family lacks would show as a question mark. */
const family = (load: () => Promise<{ default: any }>) =>
  later(async () => {
    const { default: Family } = await load();
    const Glyph: ComponentType<GlyphProps> = (props) =>
      props.name in Family.getRawGlyphMap() ? <Family {...props} /> : null;
    return { default: Glyph };
  });

const Icons = {
  MaterialCommunityIcons: family(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: family(() => import('@expo/vector-icons/MaterialIcons')),
  Ionicons: family(() => import('@expo/vector-icons/Ionicons')),
  Feather: family(() => import('@expo/vector-icons/Feather')),
  FontAwesome: family(() => import('@expo/vector-icons/FontAwesome')),
  FontAwesome5: family(() => import('@expo/vector-icons/FontAwesome5')),
  AntDesign: family(() => import('@expo/vector-icons/AntDesign')),
  Entypo: family(() => import('@expo/vector-icons/Entypo')),
  SimpleLineIcons: family(() => import('@expo/vector-icons/SimpleLineIcons')),
  Octicons: family(() => import('@expo/vector-icons/Octicons')),
  Foundation: family(() => import('@expo/vector-icons/Foundation')),
};

/** A glyph of a family that is loaded when it is first drawn; its room is kept free meanwhile. */
export function Icon({ type, size: wanted, ...glyph }: GlyphProps & { type: keyof typeof Icons }) {
  const Glyph = Icons[type];
  const size = wanted || 24;
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <Glyph {...glyph} size={size} />
    </View>
  );
}
