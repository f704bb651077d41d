import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { toast } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { OptionRow } from '#/ui/form/OptionRow';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { ScrollScreen } from '#/ui/Screen';
import { VISIBILITY } from '../groups';
import { useNewGroup } from './useNewGroup';

const choices = [
  { label: 'Public', isPrivate: false, look: VISIBILITY.public },
  { label: 'Private', isPrivate: true, look: VISIBILITY.private },
];

export default function CreateDodovuGroup({ navigation }: ScreenProps<'CreateDodovuGroup'>) {
  const { name, description, isPrivate, hide, set, cover, pickCover, create, busy } = useNewGroup((group) => {
    if (!navigation.isFocused()) toast({ type: 'success', title: 'Group created' });
    navigation.replace('GroupScreen', { groupId: group._id, group });
  });

  return (
    <ScrollScreen
      title="Create group"
      closes
      footer={
        <Button
          title="Create"
          disabled={!name.trim()}
          loading={busy}
          onPress={takesPlace(create)}
          style={styles.create}
        />
      }
    >
      <Pressable accessibilityRole="button" onPress={pickCover} style={styles.cover}>
        {cover ? (
          <>
            <Image source={{ uri: cover.uri }} contentFit="cover" style={StyleSheet.absoluteFill} />
            <View style={styles.change}>
              <Ionicons name="camera" size={16} color={D.text} />
              <Text style={styles.changeText}>Change</Text>
            </View>
          </>
        ) : (
          <>
            <Ionicons name="image-outline" size={36} color={D.textSecondary} />
            <Text style={D.font.action}>Add a cover photo</Text>
          </>
        )}
      </Pressable>
      <View style={styles.part}>
        <Text style={styles.heading}>Name</Text>
        <Field label="Name your group" maxLength={100} value={name} onChangeText={(text) => set({ name: text })} />
      </View>
      <View style={styles.part}>
        <Text style={styles.heading}>Choose privacy</Text>
      </View>
      <View role="radiogroup" style={styles.choices}>
        {choices.map((choice) => (
          <OptionRow
            key={choice.label}
            label={choice.label}
            icon={choice.look.icon}
            hint={choice.look.about}
            selected={choice.isPrivate === isPrivate}
            onPress={() => set({ isPrivate: choice.isPrivate })}
          />
        ))}
      </View>
      {isPrivate ? (
        <SwitchRow
          title="Hide group"
          subtitle="Only members can find this group. Others can't search for it."
          value={hide}
          onChange={(on) => set({ hide: on })}
        />
      ) : null}
      <Text style={styles.hint}>
        {isPrivate
          ? 'People ask to join a private group, and an admin approves them.'
          : 'Anyone can join a public group straight away.'}
      </Text>
      <View style={[styles.part, styles.last]}>
        <Text style={styles.heading}>Description</Text>
        <Field
          label="What is this group about?"
          multiline
          maxLength={1000}
          value={description}
          onChangeText={(text) => set({ description: text })}
          style={styles.description}
        />
      </View>
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  cover: { height: 170, alignItems: 'center', justifyContent: 'center', gap: 6, backgroundColor: D.fill },
  change: {
    position: 'absolute',
    bottom: D.space.md,
    end: D.space.md,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingHorizontal: D.space.md,
    borderRadius: D.radius.pill,
    backgroundColor: D.surface,
  },
  changeText: { ...D.font.action, color: D.text },
  part: { gap: D.space.sm, paddingHorizontal: D.space.lg, paddingTop: D.space.lg },
  last: { paddingBottom: D.space.lg },
  heading: { ...D.font.title, fontSize: 16 },
  choices: { padding: D.space.sm, gap: D.space.xs },
  hint: { ...D.font.meta, paddingHorizontal: D.space.lg },
  description: { minHeight: 104, textAlignVertical: 'top' },
  create: { marginHorizontal: D.space.lg, marginVertical: D.space.md },
});
