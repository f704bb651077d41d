import type { drawing as phone } from './drawing';
import { applyMatrix, letter, paintLayers, paintPhoto } from './paintInBrowser';
import { savedSize, scaledDown } from './scene';

export const drawing: typeof phone = {
  async decode(address, needed) {
    const whole = await createImageBitmap(await (await fetch(address)).blob());
    const { width, height } = scaledDown(whole, needed);
    const pixels = await createImageBitmap(whole, { resizeWidth: width, resizeHeight: height, resizeQuality: 'high' });
    whole.close();
    return { pixels, width, height };
  },

  async loadFont(family, file) {
    // It stands for every weight, so that the browser makes it no bolder by itself.
    const textContent = `@font-face { font-family: "${family}"; src: url("${file}"); font-weight: 100 900 }`;
    // As a style rule, which is where `flatten` looks for the fonts of a view.
    document.head.append(Object.assign(document.createElement('style'), { textContent }));
    await document.fonts.load(`16px "${family}"`);
  },

  measure(lettering) {
    const pen = new OffscreenCanvas(1, 1).getContext('2d')!;
    letter(pen, lettering);
    return pen.measureText(lettering.text).width;
  },

  async save(scene) {
    const { scale, width, height } = savedSize(scene);
    const canvas = new OffscreenCanvas(width, height);
    const pen = canvas.getContext('2d', { willReadFrequently: true })!;
    if (scene.photo) {
      paintPhoto(pen, scene.photo, { width, height });
      const drawn = pen.getImageData(0, 0, width, height);
      applyMatrix(drawn.data, scene.matrix);
      pen.putImageData(drawn, 0, 0);
    }
    pen.scale(scale, scale);
    paintLayers(pen, scene.layers ?? []);
    // A JPEG has black where the canvas is see-through.
    return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 }));
  },
};
