import { controls, fault, ios } from '../android/bridge';
import { onLeave } from '../android/life';
import { nativeModule, silent } from '../android/modules';

// Nothing has pixels here: a picture is the list of what was drawn into it, with the place of each text.

const disposable = silent('dispose');

function canvasInto(drawn) {
  const origins = [{ x: 0, y: 0 }];
  return {
    ...silent('drawColor scale'),
    save: () => origins.unshift({ ...origins[0] }),
    restore: () => origins.shift(),
    translate: (x, y) => Object.assign(origins[0], { x: origins[0].x + x, y: origins[0].y + y }),
    rotate: (rotation) => Object.assign(origins[0], { rotation }),
    drawRRect: (_, { color }) => drawn.push({ box: color }),
    drawText: (text, font) => drawn.push({ text, font }),
    drawImageRectOptions: ({ uri }, from, to, filter, mipmap, paint) =>
      drawn.push({ image: uri, matrix: paint?.matrix, rotation: origins[0].rotation }),
    drawPicture: (picture) => drawn.push(...picture.drawn.map((shape) => ({ ...shape, ...origins[0] }))),
  };
}

const image = (uri, width, height) => ({ ...disposable, uri, width: () => width, height: () => height });

function paragraphBuilder() {
  const paragraph = {
    ...silent('layout'),
    getLongestLine: () => paragraph.text.length * 20,
    getLineMetrics: () => [{ baseline: 30 }],
    paint: (canvas) => canvas.drawText(paragraph.text, paragraph.font),
  };
  const builder = {
    pushStyle: ({ fontFamilies }) => ((paragraph.font = fontFamilies[0]), builder),
    addText: (text) => ((paragraph.text = text), builder),
    build: () => paragraph,
  };
  return builder;
}

const clips = new Set();

/** As a phone records it, lying on its side. */
function openClip(uri) {
  const clip = { uri, playing: false, volume: 1, time: 0 };
  clips.add(clip);
  return {
    ...silent('setLooping'),
    rotation: () => 90,
    currentTime: () => clip.time,
    seek: (time) => (clip.time = time),
    nextImage() {
      // RNSkVideo.java gets no picture from Qualcomm's decoder, and nobody catches what it throws.
      if (!ios) fault('A clip in a drawing ends the app');
      return image(uri, 1920, 1080);
    },
    play: () => (clip.playing = true),
    pause: () => (clip.playing = false),
    setVolume: (volume) => (clip.volume = volume),
    dispose: () => clips.delete(clip),
  };
}

const SkiaApi = {
  Color: (color) => color,
  ColorFilter: { MakeMatrix: (matrix) => matrix },
  Data: { fromURI: async (uri) => ({ uri }) },
  Image: { MakeImageFromEncoded: ({ uri }) => image(uri, 1080, 810) },
  Paint: () => ({
    setColor(color) {
      this.color = color;
    },
    setColorFilter(matrix) {
      this.matrix = matrix;
    },
  }),
  ParagraphBuilder: { Make: paragraphBuilder },
  PictureRecorder(drawn = []) {
    return { beginRecording: () => canvasInto(drawn), finishRecordingAsPicture: () => ({ ...disposable, drawn }) };
  },
  Surface: {
    Make() {
      const drawn = [];
      const snapshot = { ...disposable, encodeToBytes: () => ((saved = drawn), new Uint8Array(1)) };
      return { ...disposable, getCanvas: () => canvasInto(drawn), makeImageSnapshot: () => snapshot };
    },
  },
  Typeface: { MakeFreeTypeFaceFromData: (data) => data },
  TypefaceFontProvider: { Make: () => silent('registerFont') },
  Video: openClip,
};

const shown = new Map();
let saved;

// Metal may throw away what a layer shows, and RNSkPictureView.h draws only what is new.
if (ios) onLeave(() => shown.forEach((_, id) => shown.set(id, [])));

const SkiaViewApi = { ...silent('requestRedraw'), setJsiProperty: (id, name, { drawn }) => shown.set(id, drawn) };

nativeModule('RNSkiaModule', { install: () => !!Object.assign(globalThis, { SkiaApi, SkiaViewApi }) });

/** What each canvas was last given to show, in the order of their making; and what was last saved. */
controls.canvases = () => ({ shown: [...shown.values()], saved });
controls.canvasClips = () => [...clips];
