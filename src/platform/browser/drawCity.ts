// A city without end: a bent grid of avenues around quarters, each made up from its place in the grid.

export interface Spot {
  x: number;
  y: number;
}

/** The middle in metres, pixels per metre, and the size in pixels. */
export interface Camera extends Spot {
  scale: number;
  width: number;
  height: number;
}

const byDay = {
  land: '#F3F1EE',
  shops: '#FBF1DF',
  sand: '#F1E8D2',
  park: '#C8EBCF',
  water: '#93D3EC',
  house: '#E5E2DE',
  street: '#FFFFFF',
  edge: '#D3D6DB',
  highway: '#FBD98A',
  highwayEdge: '#E5B552',
  name: '#5F6670',
  parkName: '#2E7D4B',
  halo: '#FFFFFF',
};

const byNight: typeof byDay = {
  land: '#1D2531',
  shops: '#292A34',
  sand: '#252A30',
  park: '#1A3A35',
  water: '#0C1A30',
  house: '#27313F',
  street: '#3B4759',
  edge: '#171D27',
  highway: '#75694F',
  highwayEdge: '#171D27',
  name: '#A7B2C2',
  parkName: '#74B894',
  halo: '#161C26',
};

const names = 'Noor Safa Waha Nakheel Lulu Marsa Rawda Yasmin Ghaf Sidra Dana Reem Manar Bustan Hilal'.split(' ');

/** Metres from one avenue to the next. */
const QUARTER = 520;
const TURN = -0.62;
const [COS, SIN] = [Math.cos(TURN), Math.sin(TURN)];
/** Quarters from one highway, and from one canal, to the next. */
const [HIGHWAYS, CANALS] = [5, 11];

/** From 0 to 1, always the same for the same whole numbers. */
function chance(...seeds: number[]) {
  let mixed = 0x9e3779b9;
  for (const seed of seeds) {
    mixed = Math.imul(mixed ^ seed, 0x85ebca6b);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0xc2b2ae35);
    mixed ^= mixed >>> 13;
  }
  return (mixed >>> 0) / 2 ** 32;
}

const nameOf = (...seeds: number[]) => `Al ${names[Math.floor(chance(...seeds) * names.length)]}`;

/** A place in the grid, counted in quarters. */
type Place = [u: number, v: number];

const between = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

const along = ([u, v]: Place, [toU, toV]: Place, steps: number) =>
  between(0, steps).map((step): Place => [u + ((toU - u) * step) / steps, v + ((toV - v) * step) / steps]);

function outline(u: number, v: number, wide: number, high: number, steps: number) {
  const corners: Place[] = [
    [u, v],
    [u + wide, v],
    [u + wide, v + high],
    [u, v + high],
  ];
  return corners.flatMap((corner, index) => along(corner, corners[(index + 1) % 4], steps));
}

/** A round shape with a few dents. */
const blob = (u: number, v: number, radius: number, seed: number) =>
  between(0, 32).map((step): Place => {
    const angle = (step * Math.PI) / 16;
    const reach = radius * (1 + 0.16 * Math.sin(2 * angle + seed) + 0.1 * Math.sin(3 * angle + 2 * seed));
    return [u + reach * Math.cos(angle), v + reach * Math.sin(angle)];
  });

function kindOf(u: number, v: number) {
  const roll = chance(u, v);
  return roll < 0.11 ? 'park' : roll < 0.16 ? 'sand' : roll < 0.34 ? 'shops' : 'homes';
}

/** Where the canal nearest to `v` runs. */
const canalAt = (u: number, v: number) =>
  Math.round(v / CANALS) * CANALS + 0.5 + 1.1 * Math.sin(u * 0.55) + 0.3 * Math.sin(u * 1.4);

export function drawCity(canvas: HTMLCanvasElement, { x, y, scale, width, height }: Camera, night: boolean) {
  canvas.width = width * devicePixelRatio;
  canvas.height = height * devicePixelRatio;
  const pen = canvas.getContext('2d')!;
  const colors = night ? byNight : byDay;
  /** Pixels from one avenue to the next. */
  const size = QUARTER * scale;
  const steps = Math.min(12, Math.ceil(size / 30));

  function pixel([u, v]: Place): [number, number] {
    const across = (u + 0.2 * Math.sin(v * 0.9 + u * 0.3) + 0.14 * Math.sin(u * 1.9)) * QUARTER;
    const down = (v + 0.17 * Math.sin(u * 0.8 - v * 0.4) + 0.13 * Math.sin(v * 2.3)) * QUARTER;
    return [width / 2 + (across * COS - down * SIN - x) * scale, height / 2 + (across * SIN + down * COS - y) * scale];
  }

  function trace(shapes: Place[][]) {
    pen.beginPath();
    for (const shape of shapes) shape.forEach((place, index) => pen[index ? 'lineTo' : 'moveTo'](...pixel(place)));
  }

  function fill(shapes: Place[][], color: string) {
    trace(shapes);
    pen.fillStyle = color;
    pen.fill();
  }

  function stroke(lines: Place[][], color: string, wide: number, edge?: string) {
    trace(lines);
    if (edge) {
      Object.assign(pen, { strokeStyle: edge, lineWidth: wide + 1.6 });
      pen.stroke();
    }
    Object.assign(pen, { strokeStyle: color, lineWidth: wide });
    pen.stroke();
  }

  function write(text: string, place: Place, color: string, font: string, towards?: Place) {
    const [atX, atY] = pixel(place);
    pen.save();
    pen.translate(atX, atY);
    if (towards) pen.rotate(Math.atan((pixel(towards)[1] - atY) / (pixel(towards)[0] - atX)));
    Object.assign(pen, { font: `${font} sans-serif`, fillStyle: color, strokeStyle: colors.halo, lineWidth: 3 });
    pen.strokeText(text, 0, 0);
    pen.fillText(text, 0, 0);
    pen.restore();
  }

  const reach = Math.hypot(width, height) / 2 / size + 0.5;
  const around = (middle: number) => between(Math.floor(middle - reach), Math.floor(middle + reach));
  const [us, vs] = [around((x * COS + y * SIN) / QUARTER), around((y * COS - x * SIN) / QUARTER)];
  const quarters = us
    .flatMap((u) => vs.map((v) => ({ u, v, kind: kindOf(u, v), middle: pixel([u + 0.5, v + 0.5]) })))
    .filter(({ middle: [atX, atY] }) => Math.max(-atX, atX - width, -atY, atY - height) < size * 1.2);
  const ofKind = (...kinds: string[]) => quarters.filter(({ kind }) => kinds.includes(kind));
  const dry = (u: number, v: number) => Math.abs(v - canalAt(u, v)) > 0.3;

  pen.scale(devicePixelRatio, devicePixelRatio);
  Object.assign(pen, { lineCap: 'round', lineJoin: 'round', textAlign: 'center', textBaseline: 'middle' });
  pen.fillStyle = colors.land;
  pen.fillRect(0, 0, width, height);
  for (const kind of ['shops', 'sand', 'park'] as const) {
    const grounds = ofKind(kind).map(({ u, v }) => outline(u, v, 1, 1, steps));
    fill(grounds, colors[kind]);
  }

  if (size > 30) {
    const ponds = ofKind('park').map(({ u, v }) => blob(u + 0.55, v + 0.62, 0.12, u + v));
    const paths = ofKind('park').map(({ u, v }) => blob(u + 0.5, v + 0.5, 0.34, u - v));
    fill(ponds, colors.water);
    stroke(paths, colors.land, Math.max(0.6, size / 130));

    const built = ofKind('homes', 'shops').map(({ u, v, kind }) => blocksOf(u, v, kind, steps, size > 170));
    const [houses, streets] = [built.flatMap((one) => one.houses), built.flatMap((one) => one.streets)];
    fill(houses, colors.house);
    stroke(streets, colors.street, size / 48, size > 90 ? colors.edge : undefined);
  }

  const canals = [...new Set(vs.map((v) => Math.round(v / CANALS) * CANALS))].map((v) =>
    along([us[0], v], [us.at(-1)! + 1, v], us.length * 8).map(([u]): Place => [u, canalAt(u, v)]),
  );
  stroke(canals, colors.park, size * 0.4);
  stroke(canals, colors.water, size * 0.28);

  const roads = (every: number) => [
    ...us.filter((u) => u % every === 0).map((u) => along([u, vs[0]], [u, vs.at(-1)! + 1], vs.length * steps)),
    ...vs.filter((v) => v % every === 0).map((v) => along([us[0], v], [us.at(-1)! + 1, v], us.length * steps)),
  ];
  stroke(roads(1), colors.street, Math.max(0.8, size / 24), size > 30 ? colors.edge : undefined);
  stroke(roads(HIGHWAYS), colors.highway, Math.max(1.4, size / 17), colors.highwayEdge);

  const districts = Math.ceil(150 / size);
  for (const { u, v, kind } of quarters) {
    if (size > 130 && (size > 300 || (u + v) % 2 === 0)) {
      write(`${nameOf(u)} St`, [u, v + 0.5], colors.name, '10px', [u, v + 0.55]);
      write(`${1 + Math.floor(chance(v) * 48)} Street`, [u + 0.5, v], colors.name, '10px', [u + 0.55, v]);
    }
    const middle: Place = [u + 0.5, v + (kind === 'park' ? 0.38 : 0.5)];
    if (!dry(...middle)) continue;
    if (size > 130 && kind === 'park') write(`${nameOf(u, v, 1)} Park`, middle, colors.parkName, '600 11px');
    else if (u % (districts + 1) === 0 && v % districts === 0)
      write(nameOf(u, v, 2).toUpperCase(), middle, colors.name, '600 11px');
  }
}

/** The side streets of a quarter, and its houses. */
function blocksOf(u: number, v: number, kind: string, steps: number, withHouses: boolean) {
  const long = 2 + Math.floor(chance(u, v, 3) * 2);
  const short = (kind === 'shops' ? 3 : 4) + Math.floor(chance(u, v, 4) * 3);
  const turned = chance(u, v, 5) < 0.5;
  const placed = (shape: Place[]) => shape.map(([a, b]): Place => (turned ? [u + b, v + a] : [u + a, v + b]));
  const streets = between(1, long - 1).map((a) => along([a / long, 0], [a / long, 1], steps));
  const houses: Place[][] = [];
  const [inRow, rows] = kind === 'shops' ? [2, 1] : [Math.round(14 / long), 2];
  for (const a of between(0, long - 1)) {
    for (const b of between(0, short - 1)) {
      const roll = chance(u, v, a, b);
      // Some streets are missing, and some are dead ends.
      if (b && roll > 0.12)
        streets.push(along([a / long, b / short], [(a + (roll < 0.3 ? 0.7 : 1)) / long, b / short], 3));
      if (!withHouses) continue;
      const [wide, deep] = [(1 / long - 0.06) / inRow, (1 / short - 0.05) / rows];
      for (const house of between(0, inRow * rows - 1)) {
        const part = 0.5 + 0.38 * chance(u, v, a, b, house);
        if (part < 0.54) continue;
        const [atA, atB] = [
          a / long + 0.035 + (house % inRow) * wide,
          b / short + 0.03 + Math.floor(house / inRow) * deep,
        ];
        houses.push(outline(atA, atB, wide * part, deep * (1.4 - part), 1));
      }
    }
  }
  return { streets: streets.map(placed), houses: houses.map(placed) };
}
