import { type CSSProperties, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Canvas as Phone } from './Canvas';
import { ClipVideo } from './ClipVideo';
import { paintLayers, paintPhoto } from './paintInBrowser';
import type { CanvasProps, Layer, Picture, Size } from './scene';

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

/** Empties a canvas and gives it the screen's pixels. */
function penOf(canvas: HTMLCanvasElement, width: number, height: number) {
  Object.assign(canvas, { width: width * devicePixelRatio, height: height * devicePixelRatio });
  const pen = canvas.getContext('2d');
  pen?.scale(devicePixelRatio, devicePixelRatio);
  return pen;
}

function Photo({ photo, width, height }: Size & { photo: Picture }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    const pen = penOf(canvas.current!, width, height);
    if (pen) paintPhoto(pen, photo, { width, height });
  }, [photo, width, height]);
  return <canvas ref={canvas} style={fill} />;
}

let listeners = 0;

function Layers({ layers, dragged, width, height }: Size & Pick<CanvasProps, 'dragged'> & { layers: Layer[] }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const pen = penOf(canvas.current!, width, height);
    if (!pen) return;
    const draw = () => {
      pen.clearRect(0, 0, width, height);
      paintLayers(pen, layers, dragged?.get());
    };
    const listener = (listeners -= 1);
    draw();
    dragged?.addListener(listener, draw);
    return () => dragged?.removeListener(listener);
  }, [layers, dragged, width, height]);
  return <canvas ref={canvas} style={fill} />;
}

// The media lie under a filter of the browser's, so that another look draws nothing anew.
export const Canvas: typeof Phone = ({ scene, dragged, ...playback }) => {
  const { width, height, photo, clip, contain, matrix, layers } = scene;
  const look = useId();
  return (
    <View pointerEvents="none" style={{ width, height }}>
      <svg width={0} height={0} style={{ position: 'absolute' }}>
        <filter id={look} x={0} y={0} width={1} height={1} colorInterpolationFilters="sRGB">
          <feColorMatrix values={matrix.join(' ')} />
        </filter>
      </svg>
      <div style={{ ...fill, filter: `url("#${look}")` }}>
        {photo ? <Photo photo={photo} width={width} height={height} /> : null}
        {clip ? <ClipVideo key={clip} clip={clip} contain={contain} {...playback} /> : null}
      </div>
      {layers?.length ? <Layers layers={layers} dragged={dragged} width={width} height={height} /> : null}
    </View>
  );
};
