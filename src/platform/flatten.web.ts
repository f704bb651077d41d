import type { flatten as phone } from './flatten';

// The phone's library redraws a page by its own rules in a browser: it stretches pictures and tears Arabic words apart.
// Inside an SVG picture the browser draws a copy itself, but loads nothing: styles, pictures and fonts must be in it.

/** Pixels across. */
const WIDTH = 1080;

async function dataOf(address: string) {
  const blob = await (await fetch(address)).blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

async function withFileInside(css: string) {
  const address = /url\("((?:blob:|https?:|\/)[^"]+)"\)/.exec(css)?.[1];
  return address ? css.replace(address, await dataOf(address)) : css;
}

/** The font files that these elements are written in. */
function fontsOf(elements: Element[]) {
  const used = elements.map((element) => getComputedStyle(element).fontFamily).join();
  return [...document.styleSheets]
    .flatMap((sheet) => [...sheet.cssRules])
    .filter(({ cssText }) => cssText.startsWith('@font-face'))
    .filter((rule) => used.includes((rule as CSSFontFaceRule).style.fontFamily.replaceAll('"', '')))
    .map(({ cssText }) => withFileInside(cssText));
}

async function dress(copy: HTMLElement, original: Element) {
  // What is in a drawing has its styles as attributes.
  if (!original.parentElement?.closest('svg')) {
    const style = getComputedStyle(original);
    for (const name of Array.from(style)) copy.style.setProperty(name, style.getPropertyValue(name));
    // Read back, a text's width is rounded: its last word might no longer fit.
    if (original.textContent && !original.childElementCount)
      copy.style.minWidth = copy.style.minInlineSize = `calc(${style.width} + 0.1px)`;
    copy.style.backgroundImage = await withFileInside(style.backgroundImage);
  }
  for (const name of ['src', 'href']) {
    const address = original.getAttribute(name);
    if (address) copy.setAttribute(name, await dataOf(address));
  }
}

const withChildren = (element: HTMLElement) => [element, ...element.querySelectorAll<HTMLElement>('*')];

export const flatten: typeof phone = async (view, format) => {
  const element = view as unknown as HTMLElement;
  const { clientWidth: width, clientHeight: height } = element;
  const copy = element.cloneNode(true) as HTMLElement;
  const originals = withChildren(element);
  await Promise.all(withChildren(copy).map((one, index) => dress(one, originals[index])));
  Object.assign(copy.style, { position: 'relative', inset: '0', margin: '0' });
  const fonts = await Promise.all(fontsOf(originals));

  const content = `<style><![CDATA[${fonts.join('')}]]></style><foreignObject width="100%" height="100%">${new XMLSerializer().serializeToString(copy)}</foreignObject>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`;
  const picture = document.createElement('img');
  picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await picture.decode();

  const canvas = new OffscreenCanvas(WIDTH, Math.round((WIDTH * height) / width));
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const type = format === 'jpg' ? 'image/jpeg' : 'image/png';
  return {
    uri: URL.createObjectURL(await canvas.convertToBlob({ type, quality: 0.95 })),
    name: `photo.${format}`,
    type,
  };
};
