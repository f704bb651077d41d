import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '#/core/navigation/route';
import { alert } from '#/core/tell';
import { VideoPalette as V } from '#/core/theme/palette';
import { MusicModal } from '#/create/MusicModal';
import { VIDEO_FILTERS } from '../canvas/looks';
import { SoundPill } from '../canvas/SoundPill';
import { useChosenTrack } from '../canvas/useChosenTrack';
import { VideoLookRow } from '../canvas/VideoLookRow';
import { ReelsImageProcessing } from '../editor/ReelsImageProcessing';
import { VideoEditorCanva } from '../editor/VideoEditorCanva';
import { VideoView } from '../editor/VideoView';
import { PublishSheet } from '../publish/PublishSheet';
import { CameraReelsSidebar } from './CameraReelsSidebar';
import { HeaderReels } from './HeaderReels';
import { useReelCamera } from './useReelCamera';
import { Viewfinder } from './Viewfinder';

/** The reel camera. What it has caught is edited in its place. */
export default function TestRurev({ navigation }: ScreenProps<'TestRurev'>) {
  const insets = useSafeAreaInsets();
  const camera = useReelCamera();
  const { stage, setStage } = camera;
  const track = useChosenTrack();
  const [look, setLook] = useState(VIDEO_FILTERS[0]);
  const [looksOpen, setLooksOpen] = useState(false);
  const [sheet, setSheet] = useState<'music' | 'publish'>();
  const closeSheet = () => setSheet(undefined);

  function backToCamera() {
    setStage({ mode: 'CAMERA' });
    setLooksOpen(false);
  }

  function next() {
    if (stage.mode === 'VIDEO') setSheet('publish');
    else alert('Nothing recorded yet', 'Record a clip or take a photo before continuing.');
  }

  return (
    <View style={styles.screen}>
      {stage.mode === 'CAMERA' ? <Viewfinder camera={camera} /> : null}
      {stage.mode === 'PHOTO' ? <ReelsImageProcessing photoUri={stage.uri} onBack={backToCamera} /> : null}
      {stage.mode === 'VIDEO' ? (
        <VideoEditorCanva videoUri={stage.uri} selectedFilter={look} covered={!!sheet} onBack={backToCamera} />
      ) : null}
      {stage.mode === 'PREVIEW' ? (
        <VideoView videoUri={stage.uri} onBack={backToCamera} onDone={() => setStage({ ...stage, mode: 'VIDEO' })} />
      ) : null}
      {stage.mode === 'PHOTO' ? null : <HeaderReels onBack={() => navigation.goBack()} handleExport={next} />}
      {stage.mode === 'CAMERA' || stage.mode === 'PREVIEW' ? null : (
        <CameraReelsSidebar
          currentMode={stage.mode}
          showMusic={() => setSheet('music')}
          onToggleEffects={() => setLooksOpen(!looksOpen)}
          onFilter={() => setLooksOpen(true)}
        />
      )}
      <SoundPill
        // A photo is published with the track of its own editor.
        name={stage.mode === 'PHOTO' ? track.heard : track.name}
        onRemove={track.remove}
        style={[styles.badge, { top: insets.top + 10 }]}
      />
      {looksOpen && stage.mode !== 'PHOTO' ? <VideoLookRow selected={look} onSelect={setLook} /> : null}
      <MusicModal visible={sheet === 'music'} takeMusictoparents={track.choose} onClose={closeSheet} />
      {sheet === 'publish' && stage.mode === 'VIDEO' ? (
        <PublishSheet
          kind="FinalSubmit"
          imageurl={stage.uri}
          isimagefile="VIDEO"
          soundurl={track.choice}
          onClose={closeSheet}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: V.background },
  badge: { position: 'absolute', alignSelf: 'center', maxWidth: '48%' },
});
