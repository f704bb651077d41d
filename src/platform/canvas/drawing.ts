import { File, Paths } from 'expo-file-system';
import { loadAsync } from 'expo-font';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { Image } from 'react-native';
import { drawingOf, fonts, paint, paragraphOf } from './paint';
import { type Lettering, type Picture, savedSize, scaledDown, type Scene, type Size } from './scene';
import { ImageFormat, Skia } from './skia';

/** What a canvas needs besides being shown. Whatever fails rejects. */
export const drawing = {
  /** Reads a local or remote picture, scaled down once to what covers `needed` pixels. */
  async decode(address: string, needed: Size, { transparent = false } = {}): Promise<Picture> {
    // Not by Skia itself: it knows neither HEIC nor "content:", and on Android never answers for a file it can't read.
    const context = ImageManipulator.manipulate(address);
    const whole = await context.renderAsync();
    const small = await context.resize(scaledDown(whole, needed)).renderAsync();
    const format = transparent ? SaveFormat.PNG : SaveFormat.JPEG;
    const { uri, width, height } = await small.saveAsync({ format, compress: 0.95 });
    // A decoded photo takes some 50 MB.
    for (const held of [context, whole, small]) held.release();
    const pixels = Skia.Image.MakeImageFromEncoded(await Skia.Data.fromURI(uri));
    if (!pixels) throw new Error('This is no picture');
    return { pixels, width, height };
  },

  /** Makes a font file of the app known under a family name, to canvases and to texts. */
  async loadFont(family: string, file: number | string) {
    const data = await Skia.Data.fromURI(Image.resolveAssetSource(file as number).uri);
    const typeface = Skia.Typeface.MakeFreeTypeFaceFromData(data);
    if (typeface) fonts.registerFont(typeface, family);
    await loadAsync(family, file);
  },

  /** How wide a line is drawn. */
  measure: (lettering: Lettering) => paragraphOf(lettering).getLongestLine(),

  /** Writes a scene on black into the cache as a JPEG, and gives its address. */
  async save(scene: Scene): Promise<string> {
    const { scale, width, height } = savedSize(scene);
    const surface = Skia.Surface.Make(width, height);
    if (!surface) throw new Error('There is no memory for the picture');
    const canvas = surface.getCanvas();
    canvas.drawColor(Skia.Color('black'));
    canvas.scale(scale, scale);
    paint(canvas, drawingOf(scene));
    const snapshot = surface.makeImageSnapshot();
    const file = new File(Paths.cache, `canvas_${Date.now()}.jpg`);
    file.write(snapshot.encodeToBytes(ImageFormat.JPEG, 90));
    snapshot.dispose();
    surface.dispose();
    return file.uri;
  },
};
