import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { IconButton, type IconName } from './IconButton';
import { later } from './later';
import { Overlay } from './Overlay';
import { Spinner } from './Spinner';

interface PictureViewerProps {
  /** Addresses. An element, such as a video with its controls, is drawn while it is the one shown, and doesn't zoom. */
  pictures: (string | ReactElement)[];
  /** The index that it opens at. */
  first?: number;
  onClose: () => void;
  /** Controls for the picture shown, opposite the close button. */
  header?: (index: number) => ReactNode;
  /** The same on a dark band at the bottom. */
  footer?: (index: number) => ReactNode;
}

const Loading = ({ retry }: { retry?: () => void }) => (
  <View style={styles.loading}>
    {retry ? <ViewerButton icon="refresh" label="Try again" onPress={retry} /> : <Spinner color={V.text} />}
  </View>
);

// Gestures and animations weigh more than all the rest of most screens.
const ZoomPages = later(() => import('./viewer/ZoomPages'), Loading);

/** Pictures in full: pinch or tap twice to zoom, swipe to the next, pull down to close. Draw it only while it is open. */
export const PictureViewer = (props: PictureViewerProps) => (
  <Overlay onBack={props.onClose}>
    <Content {...props} />
  </Overlay>
);

function Content({ pictures, first = 0, onClose, header, footer }: PictureViewerProps) {
  const insets = useSafeAreaInsets();
  const [wanted, setIndex] = useState(first);
  const [bare, setBare] = useState(false);
  const last = pictures.length - 1;
  const index = Math.max(0, Math.min(wanted, last));
  const shown = pictures[index];
  return (
    <>
      <ZoomPages
        addresses={pictures.map((picture) => (typeof picture === 'string' ? picture : undefined))}
        index={index}
        onIndex={setIndex}
        onTap={() => setBare((before) => !before)}
        onPulledDown={onClose}
      />
      {typeof shown === 'string' ? null : (
        <View key={index} pointerEvents="box-none" style={styles.over}>
          {shown}
        </View>
      )}
      {bare ? null : (
        <>
          <View pointerEvents="box-none" style={[styles.over, styles.arrows]}>
            {index > 0 ? (
              <ViewerButton icon="chevron-back" label="Previous" onPress={() => setIndex(index - 1)} />
            ) : (
              <View />
            )}
            {index < last ? (
              <ViewerButton icon="chevron-forward" label="Next" onPress={() => setIndex(index + 1)} />
            ) : null}
          </View>
          <View pointerEvents="box-none" style={[styles.header, { top: insets.top + 8 }]}>
            <View pointerEvents="box-none" style={styles.side}>
              <ViewerButton icon="close" label="Close" onPress={onClose} />
            </View>
            {last > 0 ? <Text notranslate style={styles.position}>{`${index + 1} / ${last + 1}`}</Text> : null}
            <View pointerEvents="box-none" style={[styles.side, styles.end]}>
              {header?.(index)}
            </View>
          </View>
          {footer ? <View style={[styles.footer, { paddingBottom: insets.bottom + 16 }]}>{footer(index)}</View> : null}
        </>
      )}
    </>
  );
}

/** A button that can be seen on any picture. */
export const ViewerButton = (props: { icon: IconName; label: string; onPress: () => void }) => (
  <IconButton {...props} color={V.text} disc={44} fill={V.scrimStrong} />
);

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: V.background },
  over: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  arrows: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
  header: { position: 'absolute', start: 12, end: 12, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, flexDirection: 'row', gap: 8 },
  end: { justifyContent: 'flex-end' },
  position: {
    ...V.font.name,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: V.radius.lg,
    overflow: 'hidden',
    backgroundColor: V.scrimStrong,
  },
  footer: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingTop: 16,
    backgroundColor: V.scrimStrong,
  },
});
