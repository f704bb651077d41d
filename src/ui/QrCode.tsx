import qrcode from 'qrcode-generator';
import Svg, { Path, Rect } from 'react-native-svg';
import { t } from '#/i18n/t';

/** Scanners look for this many empty squares on each side. */
const MARGIN = 4;

/** The dark squares as one outline, a run of neighbours at a time: so no seams show between them. */
function draw(text: string) {
  const code = qrcode(0, 'M');
  code.addData(text);
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row += 1) {
    for (let start = 0; start < count; start += 1) {
      let end = start;
      while (end < count && code.isDark(row, end)) end += 1;
      if (end > start) path += `M${start} ${row}h${end - start}v1h${start - end}z`;
      start = end;
    }
  }
  return { count, path };
}

/**
 * A text as a QR code on a white tile, drawn on the device: what it holds may be a secret. `size` is that of the code
 * itself. Both colours belong to the drawing, which night mode leaves alone: many scanners read dark on light only.
 */
export function QrCode({ text, size }: { text: string; size: number }) {
  const { count, path } = draw(text);
  const whole = count + 2 * MARGIN;
  const side = (size * whole) / count;
  return (
    <Svg
      role="img"
      aria-label={t('QR code')}
      width={side}
      height={side}
      viewBox={`${-MARGIN} ${-MARGIN} ${whole} ${whole}`}
    >
      <Rect x={-MARGIN} y={-MARGIN} width={whole} height={whole} rx={2} fill="#FFFFFF" />
      <Path d={path} fill="#000000" />
    </Svg>
  );
}
