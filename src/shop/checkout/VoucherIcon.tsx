import FontAwesome5 from '@expo/vector-icons/FontAwesome5';

/** The server names a glyph of this set; one that it doesn't have would show as a question mark. */
export default function VoucherIcon({ name, color }: { name: string; color: string }) {
  const known = FontAwesome5.hasIcon(name, 'solid') || FontAwesome5.hasIcon(name, 'brands');
  return known ? <FontAwesome5 name={name} solid size={16} color={color} /> : null;
}
