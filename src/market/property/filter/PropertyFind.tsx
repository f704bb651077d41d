import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { SearchField } from '#/ui/form/SearchField';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { IconButton } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';
import { Sheet } from '#/ui/Sheet';
import { Tabs } from '#/ui/Tabs';
import picture from '../../../../assets/sample-home.jpg';
import { chipRows } from './choices';
import { Suggestions } from './inputs';

const samples = [
  {
    price: '2,500 AED',
    beds: 2,
    baths: 2,
    area: 1100,
    description: 'Spacious 2BHK in downtown',
    location: 'Downtown Dubai',
  },
  {
    price: '5,500 AED',
    beds: 3,
    baths: 3,
    area: 1500,
    description: 'Modern 3BHK with city view',
    location: 'Business Bay, Dubai',
  },
  {
    price: '7,200 AED',
    beds: 4,
    baths: 4,
    area: 2000,
    description: 'Luxurious villa with private pool',
    location: 'Palm Jumeirah, Dubai',
  },
];

const cities = ['Dubai', 'Abu Dhabi', 'Sharjah', 'Ajman'];
const furnishings = chipRows.furnishingType.options.map((label) => ({ key: label, label }));

/** A sample of a result list, with three made-up homes. */
export default function PropertyFind({ navigation }: ScreenProps<'PropertyFind'>) {
  const [location, setLocation] = useState('');
  const [filtering, setFiltering] = useState(false);
  const [furnishing, setFurnishing] = useState('All');
  const [verifiedFirst, setVerifiedFirst] = useState(true);
  const header = (
    <View style={styles.bar}>
      <IconButton icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
      <SearchField
        icon="location-outline"
        placeholder="Location"
        value={location}
        onChangeText={setLocation}
        style={styles.wide}
      />
      <IconButton icon="options-outline" label="Filter" onPress={() => setFiltering(true)} />
    </View>
  );
  return (
    <ScrollScreen header={header}>
      <View style={styles.inset}>
        <Suggestions among={cities} typed={location} onPick={setLocation} />
      </View>
      <Tabs strong tabs={furnishings} value={furnishing} onChange={setFurnishing} />
      <SwitchRow title="Show Verified Properties First" value={verifiedFirst} onChange={setVerifiedFirst} />
      {samples
        .filter(({ description }) => furnishing === 'All' || description.includes(furnishing))
        .map((sample) => (
          <SampleCard key={sample.price} {...sample} onOpen={() => navigation.navigate('PropertyDetails')} />
        ))}
      <Sheet visible={filtering} onClose={() => setFiltering(false)} title="Filter Options">
        <Button title="Close" variant="grey" onPress={() => setFiltering(false)} style={styles.close} />
      </Sheet>
    </ScrollScreen>
  );
}

const SampleCard = ({
  price,
  beds,
  baths,
  area,
  description,
  location,
  onOpen,
}: (typeof samples)[number] & { onOpen: () => void }) => (
  <View style={[styles.inset, styles.card]}>
    <View>
      <Pressable accessibilityRole="button" accessibilityLabel={t(description)} onPress={onOpen}>
        <Image source={picture} contentFit="cover" style={styles.picture} />
      </Pressable>
      <IconButton
        icon="heart-outline"
        label="Save"
        size={22}
        disc={38}
        color={fixedColor(D.text)}
        style={styles.heart}
      />
    </View>
    <Text style={styles.price}>{price}</Text>
    <Text notranslate style={D.font.meta}>
      {t('{{beds}} Bed • {{baths}} Bath • {{area}} sqft', { beds, baths, area })}
    </Text>
    <Text style={D.font.name}>{description}</Text>
    <Text style={D.font.meta}>{location}</Text>
    <View style={styles.buttons}>
      <Button compact variant="soft" icon="call-outline" title="Call" style={styles.button} />
      <Button compact variant="soft" icon="chatbubble-outline" title="Message" style={styles.button} />
      <Button compact variant="soft" icon="logo-whatsapp" title="WhatsApp" style={styles.button} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  wide: { flex: 1 },
  inset: { paddingHorizontal: D.space.lg },
  card: { gap: 2, paddingBottom: D.space.xl },
  picture: { aspectRatio: 16 / 10, borderRadius: D.radius.lg },
  heart: { position: 'absolute', top: 10, end: 10, backgroundColor: fixedColor('rgba(255,255,255,0.92)') },
  price: { ...D.font.title, marginTop: 6 },
  buttons: { flexDirection: 'row', gap: D.space.sm, marginTop: D.space.sm },
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: D.space.sm },
  close: { margin: D.space.lg },
});
