import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { Pill } from '../canvas/Pill';
import { ProgressBar } from '../publish/ProgressBar';
import { Preview } from './Preview';
import { SubmitPostTemplate } from './SubmitPostTemplate';
import { useTemplate } from './useTemplate';

const onward = { icon: 'arrow-forward', fill: D.primary } as const;

export default function CreateTemplate({ route: { params }, navigation }: ScreenProps<'CreateTemplate'>) {
  const { slots, renderedPath, ...template } = useTemplate(params);
  const [captioning, setCaptioning] = useState(false);

  const header = (
    <View style={styles.header}>
      <IconButton icon="arrow-back" label="Back" color={V.text} onPress={() => navigation.goBack()} />
      <Text accessibilityRole="header" style={styles.title}>
        Use this template
      </Text>
    </View>
  );
  const buttons = renderedPath ? (
    <Pill {...onward} title="Submit to Reels" onPress={() => setCaptioning(true)} />
  ) : (
    <>
      <Pill {...onward} title="Next" onPress={template.handleNextPress} />
      <Pill {...onward} title="Edit Video" onPress={() => navigation.navigate('VideoEditorImgly')} />
      <Pill {...onward} title="Open Camera" onPress={() => navigation.navigate('CameraEditorImgly')} />
    </>
  );

  return (
    <Screen header={header} background={V.background} width={D.column.form}>
      <View style={styles.stage}>
        <Preview uri={mediaUrl(renderedPath ?? params.videoUrl)!} covered={captioning} style={styles.preview} />
      </View>
      <View style={styles.slots}>
        {slots.map((photo, index) => (
          <Slot
            key={index}
            place={index + 1}
            photo={photo}
            seconds={params.durations[index]}
            onPress={() => template.handleImagePick(index)}
          />
        ))}
      </View>
      <View style={styles.actions}>{template.rendering ? <Processing /> : buttons}</View>
      {captioning && renderedPath ? (
        <SubmitPostTemplate
          videourl={renderedPath}
          loading={template.submitting}
          onSubmit={template.handleSubmitPost}
          onClose={() => setCaptioning(false)}
        />
      ) : null}
    </Screen>
  );
}

interface SlotProps {
  place: number;
  photo: string;
  seconds?: number;
  onPress: () => void;
}

const Slot = ({ place, photo, seconds, onPress }: SlotProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t('Clip {{n}}', { n: place })}
    onPress={onPress}
    style={styles.slot}
  >
    <View style={styles.well}>
      {photo ? (
        <Image source={{ uri: photo }} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Ionicons name="add" size={14} color={V.text} />
          <Ionicons name="image-outline" size={20} color={V.text} />
        </>
      )}
    </View>
    <Text style={V.font.meta}>{seconds ? `${seconds}s` : 'N/A'}</Text>
  </Pressable>
);

/** The server doesn't say how far it is: the bar follows the clock, and waits before its end. */
function Processing() {
  const [percent, setPercent] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPercent((now) => Math.min(90, now + 10)), 500);
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={styles.processing}>
      <ActivityIndicator size="large" color={V.text} />
      <Text style={V.font.body}>{`Processing... ${percent}% completed`}</Text>
      <ProgressBar percent={percent} color={D.online} style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: V.space.lg },
  title: { ...V.font.name, flex: 1, marginEnd: 24, textAlign: 'center' },
  stage: { flex: 1, justifyContent: 'center' },
  preview: { height: '100%', maxHeight: 500 },
  slots: { flexDirection: 'row', justifyContent: 'center', gap: V.space.sm, paddingTop: V.space.lg },
  slot: { alignItems: 'center', gap: V.space.xs },
  well: {
    width: 52,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: V.radius.md,
    overflow: 'hidden',
    backgroundColor: V.glass,
  },
  // As high as three buttons, so that the preview keeps its size.
  actions: { height: 180, justifyContent: 'center', gap: V.space.sm, paddingHorizontal: V.space.lg },
  processing: { alignItems: 'center', gap: V.space.md },
  bar: { width: 200 },
});
