import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { drawing } from '#/platform/canvas/drawing';
import { type Picture, type Point, savedSize, type Scene } from '#/platform/canvas/scene';
import { CLASSIC, useFont } from '../canvas/fonts';
import {
  type CanvasSticker,
  type CanvasTextLayer,
  drawnSticker,
  drawnText,
  moved,
  newSticker,
  STICKER_SIZE,
  type TextStyle,
  withText,
} from '../canvas/layers';
import { PHOTO_FILTERS, VIDEO_FILTERS } from '../canvas/looks';
import { useChosenTrack } from '../canvas/useChosenTrack';

export const cannotOpenPhoto = () => alert('Could not open that photo', 'Choose another one.');

interface Media {
  photo?: Picture;
  clip?: string;
}

/** The photo or the clip on the canvas. Of picks that overlap the last one wins. */
function useMedia() {
  const window = useWindowDimensions();
  const [media, setMedia] = useState<Media & { before?: Media }>({});
  const [loading, setLoading] = useState(false);
  const latest = useRef<string>(undefined);

  useEffect(() => () => void (latest.current = undefined), []);

  /** One that can't be opened leaves what was there. */
  async function loadPhoto(address: string, onFail?: () => void) {
    latest.current = address;
    setLoading(true);
    const photo = await drawing.decode(address, savedSize(window)).catch(() => undefined);
    if (latest.current !== address) return;
    setLoading(false);
    if (photo) return setMedia({ photo });
    cannotOpenPhoto();
    onFail?.();
  }

  function loadClip(clip: string) {
    latest.current = clip;
    setLoading(false);
    setMedia((before) => ({ clip, before: { photo: before.photo, clip: before.clip } }));
  }

  /** The clip can't be opened: what was there comes back. */
  const dropClip = () => setMedia(({ before = {} }) => before);

  return { photo: media.photo, clip: media.clip, loading, loadPhoto, loadClip, dropClip };
}

/** A text is taken for so wide until its font is there. */
const UNMEASURED = 100;

const drawnIn = (font: string | undefined, layer: CanvasTextLayer) =>
  font
    ? drawnText(layer, font, drawing.measure({ text: layer.text, font, size: layer.fontSize }))
    : drawnText(layer, CLASSIC.family, UNMEASURED);

type Panel = 'looks' | 'stickers';

interface EditorOptions {
  /** The chosen track repeats. */
  loop?: boolean;
  /** It opens with the music sheet. */
  musicFirst?: boolean;
}

/** All that the user makes on a canvas: media, look, texts, stickers and track. A change of media keeps the rest. */
export function useCanvasEditor({ loop, musicFirst = false }: EditorOptions = {}) {
  const { width, height } = useWindowDimensions();
  const media = useMedia();
  const track = useChosenTrack({ loop });
  const font = useFont(CLASSIC);
  const [photoLook, setPhotoLook] = useState(PHOTO_FILTERS[0]);
  const [videoLook, setVideoLook] = useState(VIDEO_FILTERS[0]);
  const [texts, setTexts] = useState<CanvasTextLayer[]>([]);
  const [stickers, setStickers] = useState<CanvasSticker[]>([]);
  const [panel, setPanel] = useState<Panel>();
  const [musicOpen, setMusicOpen] = useState(musicFirst);
  const [writing, setWriting] = useState<{ id: string; initial: TextStyle }>();
  // A new text starts as large as the one that was last opened.
  const lastSize = useRef(40);

  const drawnTexts = texts.map((layer) => drawnIn(font, layer));
  const drawnStickers = stickers.map(drawnSticker);
  const { photo, clip } = media;
  const { matrix } = photo ? photoLook : videoLook;
  const scene: Scene = { width, height, photo, clip, matrix, layers: [...drawnTexts, ...drawnStickers] };

  const placeSticker = useAction(
    async (address: string) => {
      const side = Math.ceil(STICKER_SIZE * savedSize(scene).scale);
      const picture = await drawing.decode(address, { width: side, height: side }, { transparent: true });
      const sticker = newSticker(String(Date.now()), picture, scene);
      setStickers((former) => [...former, sticker]);
      setPanel((open) => (open === 'stickers' ? undefined : open));
    },
    (error) => logFailure('A sticker was not read', error),
  );

  return {
    ...media,
    scene,
    track,
    photoLook,
    setPhotoLook,
    videoLook,
    setVideoLook,
    texts,
    stickers,
    drawnTexts,
    drawnStickers,
    addSticker: placeSticker.run,
    moveText: (id: string, place: Point) => setTexts((former) => moved(former, id, place)),
    moveSticker: (id: string, place: Point) => setStickers((former) => moved(former, id, place)),

    /** What the text editor was opened with, while it is open. */
    writing: writing?.initial,
    addText() {
      const initial = { text: '', color: '#ffffff', fontSize: lastSize.current, bgcolor: 'transparent' };
      setWriting({ id: String(Date.now()), initial });
    },
    editText({ id, text, color, fontSize, bgcolor }: CanvasTextLayer) {
      lastSize.current = fontSize;
      setWriting({ id, initial: { text, color, fontSize, bgcolor } });
    },
    saveText(saved: TextStyle) {
      if (writing) setTexts(withText(texts, writing.id, saved, scene));
      setWriting(undefined);
    },

    panel,
    toggle: (one: Panel) => setPanel(panel === one ? undefined : one),
    musicOpen,
    openMusic: () => setMusicOpen(true),
    closeMusic() {
      setMusicOpen(false);
      track.resume();
    },

    /** The canvas as a JPEG on this device. */
    snapshot: () => drawing.save(scene),
  };
}

export type Editor = ReturnType<typeof useCanvasEditor>;
