import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D, VideoPalette } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { dropsRow, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { Card, Heading, Hint, Wrap } from '../kit/Card';
import { Chips } from '../kit/Choices';
import { type BadgeRequest, MOST_PHOTOS } from './useBadgeRequest';

const categories = {
  creator: 'Creator',
  public_figure: 'Public figure',
  business: 'Business',
  news: 'News',
  sports: 'Sports',
  entertainment: 'Entertainment',
  other: 'Other',
};

const documentTypes = {
  passport: 'Passport',
  national_id: 'National ID',
  driving_licence: 'Driving licence',
  trade_licence: 'Trade licence',
  other: 'Other',
};

export function BadgeForm({
  status,
  form,
  photos,
  addPhotos,
  removePhoto,
  busy,
  submit,
  setResubmitting,
}: BadgeRequest) {
  const { values, edit } = form;
  const field = (name: keyof typeof values) => ({
    value: values[name],
    onChangeText: (typed: string) => edit({ [name]: typed }),
  });
  const lines = { multiline: true, style: styles.lines };
  return (
    <>
      <Card title="About you">
        <Field label="Full legal name" placeholder="As shown on your ID" autoComplete="name" {...field('fullName')} />
        <Field label="Known as (optional)" placeholder="Stage name, brand or nickname" {...field('knownAs')} />
        <Field label="Country" placeholder="Country you are based in" autoCapitalize="words" {...field('country')} />
        <Heading>Category</Heading>
        <Chips labels={categories} value={values.category} onChange={(category) => edit({ category })} />
      </Card>
      <Card title="Confirm your identity">
        <Heading>ID document type</Heading>
        <Chips
          labels={documentTypes}
          value={values.idDocumentType}
          onChange={(idDocumentType) => edit({ idDocumentType })}
        />
        <Heading>{`Document photos (${photos.length}/${MOST_PHOTOS})`}</Heading>
        <Wrap>
          {photos.map(({ uri }, index) => (
            <View key={index} style={styles.tile}>
              <Image source={{ uri }} cachePolicy="none" style={StyleSheet.absoluteFill} />
              <IconButton
                icon="close"
                label="Remove photo"
                size={16}
                disc={24}
                color={VideoPalette.text}
                fill={VideoPalette.scrimStrong}
                onPress={dropsRow(() => removePhoto(uri))}
                style={styles.remove}
              />
            </View>
          ))}
          {photos.length < MOST_PHOTOS ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('Add document photo')}
              onPress={takesPlace(addPhotos)}
              style={({ pressed }) => [styles.tile, pressed && { opacity: 0.6 }]}
            >
              <Ionicons name="camera-outline" size={26} color={D.primary} />
              <Text style={styles.add}>Add photo</Text>
            </Pressable>
          ) : null}
        </Wrap>
        <Hint>Front and back of your ID if it has two sides. Documents are only seen by our review team.</Hint>
      </Card>
      <Card title="Show you are notable">
        <Field
          label="Reference links (optional)"
          placeholder="News articles, official website, other profiles"
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          {...lines}
          {...field('links')}
        />
        <Hint>One link per line, up to 5.</Hint>
        <Field
          label="Notes (optional)"
          placeholder="Anything else our team should know"
          {...lines}
          {...field('notes')}
        />
      </Card>
      <Button title={status === 'rejected' ? 'Resubmit request' : 'Submit request'} loading={busy} onPress={submit} />
      {status === 'rejected' ? (
        <Button title="Cancel" variant="grey" disabled={busy} onPress={() => setResubmitting(false)} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // Below the label, so that scrolled lines don't run through it.
  lines: { minHeight: 88, marginTop: 26, paddingTop: 0, textAlignVertical: 'top' },
  tile: {
    width: '31%',
    maxWidth: 120,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: D.space.xs,
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    backgroundColor: D.primarySoft,
  },
  add: { fontSize: 12, fontWeight: '600', textAlign: 'center', color: D.primary },
  remove: { position: 'absolute', top: 6, end: 6 },
});
