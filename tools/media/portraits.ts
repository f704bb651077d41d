/*
 * Draws a head-and-shoulders portrait as SVG text from a short description and a seed. The
 * portrait function settles the fallback colours, defines the shared gradients, filters and clip
 * shapes, and stacks the strings of the other functions from back to front. Those strings point to
 * the shared definitions by id, so they only work inside the picture that portrait returns. All
 * shapes use one 400 by 400 space with the face centred on x = 200, which lets one side be drawn
 * and mirrored. The same look and seed give the same text, as long as dice repeats its sequence
 * for a seed.
 */
import { dice } from '../../localserver/core/dice';

/** How one person looks. Everything is drawn from these few words. */
export interface Look {
  /**
   * Counts from 1, the lightest, to 7, the darkest. Above 4 the blush and a woman's lips switch to
   * deeper reds.
   */
  skin: 1 | 2 | 3 | 4 | 5 | 6 | 7;
  /**
   * Like the other colours here that pass through tone, this must be written as "#rrggbb", since
   * tone cuts out the digits by position. For an older person the hair and beard turn grey
   * regardless, but the brows still follow this colour.
   */
  hair?: string;
  /** What is on the head. */
  top: 'short' | 'fade' | 'parted' | 'curls' | 'bald' | 'long' | 'waves' | 'bob' | 'bun' | 'afro' | 'ghutra' | 'shemagh' | 'hijab' | 'turban' | 'cap';
  /** The colour of a scarf, a turban or a cap. */
  cloth?: string;
  /**
   * Stubble has the outline of the short beard at a lower opacity. A moustache draws the upper lip
   * alone.
   */
  beard?: 'stubble' | 'short' | 'full' | 'moustache';
  /**
   * Chooses the collar and the default colour, and for a kandura or a suit also a shorter
   * neckline.
   */
  wear: 'kandura' | 'abaya' | 'shirt' | 'tee' | 'suit' | 'kurta' | 'blouse';
  color?: string;
  /**
   * Picks a row of places. The studio is the one background without blurred spots of light.
   */
  place: 'dusk' | 'sea' | 'dunes' | 'garden' | 'city' | 'studio' | 'cafe';
  /**
   * Left out, it gives the broader shoulders and jaw, thinner lashes and lips in the skin's own
   * tone. Set, it also adds earrings, which show only when the ears do.
   */
  woman?: boolean;
  glasses?: 'round' | 'square' | 'sun';
  /**
   * Only "open" is told apart; "soft" and no value both draw the closed mouth.
   */
  smile?: 'open' | 'soft';
  /**
   * Greys the hair and beard, adds lines beside the eyes and deepens the folds next to the mouth.
   */
  older?: boolean;
  eyes?: string;
}

/**
 * Each row holds the lit tone, the tone of the side turned away from the light, and the shadow
 * tone. The shadow tone also serves for the lines of ears, nostrils and folds.
 */
const skins = [
  ['#fbe0cd', '#eab899', '#c98a6c'], ['#f5cfae', '#dfa17a', '#b87553'], ['#e9b98f', '#cd8e63', '#9f6340'], ['#d79f70', '#b57848', '#854f2c'],
  ['#bb7f50', '#965c33', '#673a1d'], ['#93603c', '#6f4226', '#472612'], ['#6e4630', '#4f2f1d', '#2f190e'],
];

/**
 * Three stops of the background gradient, from top left to bottom right, then the colours of the
 * light spots. Keep three spot colours, because backdrop picks an index from 0 to 2.
 */
const places: Record<Look['place'], [string, string, string, string[]]> = {
  dusk: ['#ffb07c', '#c8587a', '#4b3a78', ['#ffd9a0', '#ff9d6e', '#ffe9c9']],
  sea: ['#bfe9ee', '#57b7cd', '#1f7c9c', ['#ffffff', '#d7f7fa', '#8fe0e8']],
  dunes: ['#ffe2b0', '#eea865', '#b8693a', ['#fff0cf', '#ffc98b', '#ffdca8']],
  garden: ['#d9efb0', '#7fbb6a', '#2f7350', ['#f6ffd8', '#b9e58a', '#e9f7a6']],
  city: ['#6f8fc9', '#3b4f8e', '#1c2450', ['#ffd78a', '#ff9e7a', '#9fd3ff']],
  studio: ['#f4ede4', '#d9cabb', '#ab9788', ['#ffffff', '#f9f2ea', '#ffffff']],
  cafe: ['#e9bd8a', '#a4683f', '#4f2d20', ['#ffdf9f', '#ffc06a', '#fff0c8']],
};

/** A colour moved towards black (below 0) or white. */
function tone(color: string, by: number) {
  // The sign only chooses the end to move to; the size of the number is the share of the way, so
  // it has to stay between -1 and 1 for the channels to remain within 0 to 255.
  const end = by < 0 ? 0 : 255;
  const parts = [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));
  // For example, "#3f6c8f" by -0.22 goes from 63, 108, 143 to 49, 84, 112, which is "#315470". The
  // padding matters for channels below 16, which would otherwise give one digit and shift the
  // rest.
  return `#${parts.map((part) => Math.round(part + (end - part) * Math.abs(by)).toString(16).padStart(2, '0')).join('')}`;
}

/**
 * Maps x to 400 - x, so a shape drawn on the left at 143 reappears at 257. The original is kept
 * and the copy comes after it.
 */
const mirrored = (shape: string) => `${shape}<g transform="translate(400 0) scale(-1 1)">${shape}</g>`;

function backdrop(look: Look, seed: number) {
  const [light, middle, dark, spots] = places[look.place];
  // The order of the rolls is part of the picture: adding a light or another roll before the sun
  // moves the sun and changes the portrait of every existing seed.
  const roll = dice(seed);
  // The lights are rolled for the studio as well, though they are not drawn there. This keeps the
  // sun in the same spot for a given seed whatever the place.
  const lights = Array.from({ length: 16 }, () => `<circle cx="${roll(-10, 410)}" cy="${roll(0, 330)}" r="${roll(10, 42)}" fill="${spots[Math.floor(roll(0, 3))]}" opacity="${roll(0.12, 0.42)}"/>`).join('');
  const sun = `<circle cx="${roll(40, 110)}" cy="${roll(30, 110)}" r="120" fill="url(#sun)"/>`;
  // The gradients are defined after their use, which SVG allows because ids are looked up in the
  // whole document. The soft filter comes from the definitions in portrait.
  return `<rect width="400" height="400" fill="url(#place)"/>${look.place === 'studio' ? '' : `<g filter="url(#soft)">${lights}</g>`}${sun}
    <defs><linearGradient id="place" x1="0" y1="0" x2=".7" y2="1"><stop offset="0" stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
    <radialGradient id="sun"><stop offset="0" stop-color="#fff" stop-opacity=".55"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>`;
}

/**
 * A closed outline, symmetrical about x = 200, from the base of the neck at the given top down to
 * y = 410. The width is half the span. The depth is needed because portrait lifts the body by 22:
 * the lower edge lands at 388, still well below the window, which ends at 334.
 */
const shoulders = (width: number, top: number) =>
  `M200 ${top} C${200 - 34} ${top} ${200 - 38} ${top + 14} ${200 - 62} ${top + 24} C${200 - width + 14} ${top + 38} ${200 - width} ${top + 62} ${200 - width - 8} 410 L${200 + width + 8} 410 C${200 + width} ${top + 62} ${200 + width - 14} ${top + 38} ${200 + 62} ${top + 24} C${200 + 38} ${top + 14} ${200 + 34} ${top} 200 ${top}Z`;

/** What lies under the neck, and the collar over it. */
function clothes(look: Look) {
  const width = look.woman ? 116 : 138;
  // A kandura falls back to near white and an abaya to near black; all other clothes share one
  // blue.
  const color = look.wear === 'kandura' ? look.color ?? '#f7f5f0' : look.wear === 'abaya' ? look.color ?? '#23222b' : look.color ?? '#3f6c8f';

  const fold = tone(color, -0.22);
  // All seven collars are built on each call and one is returned. The Record type makes the
  // compiler ask for a drawing when a new kind of clothing is added to Look. The suit's tie takes
  // the cloth colour, so it matches a scarf or cap of the same person, and the blouse fills its
  // neckline with the skin gradient.
  const details: Record<Look['wear'], string> = {
    kandura: `<path d="M166 292 Q200 330 234 292 L238 302 Q200 344 162 302Z" fill="${tone(color, -0.08)}"/><path d="M200 326 V410" stroke="${fold}" stroke-width="1.6" opacity=".6"/>
      <path d="M203 326 q7 26 2 62" stroke="${fold}" stroke-width="4" fill="none" stroke-linecap="round" opacity=".75"/><circle cx="200" cy="346" r="2" fill="${fold}"/><circle cx="200" cy="372" r="2" fill="${fold}"/>`,
    abaya: `<path d="M172 300 Q200 372 226 300" fill="none" stroke="${tone(color, 0.35)}" stroke-width="3"/><path d="M200 350 V410" stroke="${tone(color, 0.3)}" stroke-width="2"/><path d="M176 306 Q200 380 222 306" fill="none" stroke="#d8b25c" stroke-width="1.4" opacity=".8"/>`,
    shirt: `<path d="M172 282 L200 334 L228 282 L248 300 L222 346 L200 334 L178 346 L152 300Z" fill="${tone(color, 0.2)}"/><path d="M200 334 V410" stroke="${fold}" stroke-width="2"/><circle cx="205" cy="362" r="2.6" fill="${tone(color, 0.5)}"/><circle cx="205" cy="390" r="2.6" fill="${tone(color, 0.5)}"/>`,
    tee: `<path d="M164 291 Q200 342 236 291 L243 296 Q200 356 157 296Z" fill="${tone(color, -0.2)}"/>`,
    suit: `<path d="M170 290 L200 410 L230 290 Q200 306 170 290Z" fill="#f6f7fa"/><path d="M194 322 l6 -8 6 8 -3 8 5 60 -8 20 -8 -20 5 -60Z" fill="${look.cloth ?? '#8e2f3c'}"/>
      <path d="M168 286 L142 306 L160 340 L152 350 L198 410 L176 410 L118 410 L150 300Z" fill="${tone(color, 0.1)}"/><path d="M232 286 L258 306 L240 340 L248 350 L202 410 L282 410 L250 300Z" fill="${tone(color, -0.12)}"/>`,
    kurta: `<path d="M168 290 Q200 326 232 290 L238 298 Q200 340 162 298Z" fill="${tone(color, 0.3)}"/><path d="M193 322 H207 V410 H193Z" fill="${tone(color, 0.22)}"/><path d="M193 322 V410 M207 322 V410" stroke="#e5bd62" stroke-width="1.5"/>${[340, 360, 380].map((y) => `<circle cx="200" cy="${y}" r="2.4" fill="#e5bd62"/>`).join('')}`,
    blouse: `<path d="M160 300 Q200 384 240 300 Q222 290 200 290 Q178 290 160 300Z" fill="url(#skin)"/><path d="M160 300 Q200 386 240 300" fill="none" stroke="${tone(color, 0.35)}" stroke-width="4"/><path d="M172 306 Q200 350 228 306" fill="none" stroke="#e9c46a" stroke-width="1.6"/><circle cx="200" cy="329" r="4" fill="#f5d98a"/>`,
  };
  // The gradient runs from lighter at the left to darker at the right, in step with the light on
  // the skin, hair and cloth.
  const body = `<defs><linearGradient id="wear" x1="0" y1="0" x2="1" y2=".6"><stop offset="0" stop-color="${tone(color, 0.18)}"/><stop offset=".55" stop-color="${color}"/><stop offset="1" stop-color="${tone(color, -0.35)}"/></linearGradient></defs>
    <path d="${shoulders(width, look.woman ? 292 : 286)}" fill="url(#wear)"/><path d="M108 350 q10 30 6 60 M292 350 q-12 26 -8 60" stroke="${fold}" stroke-width="3" fill="none" opacity=".45"/>`;
  // Body and collar stay separate because portrait draws the neck between them: the neck has to
  // cover the clothes, and the collar has to cover the neck.
  return { body, collar: details[look.wear] };
}

function headPath(look: Look) {
  // Half the width at the corners of the jaw, so 47 puts them at x = 153 and 247. The chin below
  // works the same way, and end is the y of its lowest point.
  const jaw = look.woman ? 38 : 47;
  const chin = look.woman ? 12 : 19;
  const end = look.woman ? 254 : 259;
  // Starts at the crown and runs clockwise, the second half repeating the first with the offsets
  // subtracted. Portrait uses this path both as the filled face and as the clip for its shading,
  // so a change here reshapes both. Hair, ears and beard are drawn with fixed numbers and do not
  // follow it.
  return `M200 84 C242 84 260 116 259 158 C259 192 ${200 + jaw + 12} 214 ${200 + jaw} 229 C${200 + jaw - 12} 246 ${200 + chin} ${end} 200 ${end} C${200 - chin} ${end} ${200 - jaw + 12} 246 ${200 - jaw} 229 C${200 - jaw - 12} 214 141 192 141 158 C140 116 158 84 200 84Z`;
}

function eyes(look: Look) {
  const iris = look.eyes ?? '#4a2c1a';
  // Brows are a darker shade of the given hair colour. The pale grey "#d9d9d9" is passed over, as
  // is a missing colour, and then age decides between grey and near black.
  const brow = look.hair && look.hair !== '#d9d9d9' ? tone(look.hair, -0.25) : look.older ? '#8b8580' : '#241a17';
  const lash = look.woman ? 3.2 : 2.1;
  const brows = look.woman ? 'M159 147 Q173 136 190 143 Q174 141 159 147Z' : 'M155 148 Q171 135 191 144 L190 149.500 Q173 142 155 148Z';
  // The iris, pupil and lid shadow are clipped to the shape of the eye, so the lids cut them off,
  // and the lash line is drawn afterwards to cover the clipped edge. The outline appears twice, as
  // the white and as the clip, and both must change together. A clip shape is read in the
  // coordinates of the element that uses it, so it also fits the mirrored eye.
  const eye = `<path d="M160 170 Q174 153.500 190 171 Q175 181 160 170Z" fill="#fdfaf6"/>
    <clipPath id="eye"><path d="M160 170 Q174 153.500 190 171 Q175 181 160 170Z"/></clipPath>
    <g clip-path="url(#eye)"><circle cx="175.500" cy="168" r="8" fill="${tone(iris, -0.35)}"/><circle cx="175.500" cy="169.500" r="6" fill="${iris}"/><circle cx="175.500" cy="168" r="3.400" fill="#120b09"/><path d="M160 166 Q174 150 190 167 L190 156 L160 156Z" fill="#3a1d12" opacity=".2"/></g>
    <path d="M159.500 170.500 Q174 152.500 190.500 171.500" fill="none" stroke="#1d1210" stroke-width="${lash}" stroke-linecap="round"/>
    ${look.woman ? '<path d="M161 170 l-6 -4.500 M163.500 167 l-4.500 -5.500" stroke="#1d1210" stroke-width="1.700" stroke-linecap="round"/>' : ''}
    <path d="M162 158 Q175 148.500 188 159" fill="none" stroke="url(#shade)" stroke-width="1.600" opacity=".6"/>
    <path d="M165 177.500 Q175 181.500 186 177" fill="none" stroke="url(#shade)" stroke-width="1.300" opacity=".45"/>
    ${look.older ? '<path d="M157 176 l-8 3 M157 172 l-8 -1" stroke="url(#shade)" stroke-width="1.200" opacity=".6"/>' : ''}
    <path d="${brows}" fill="${brow}" stroke="${brow}" stroke-width="${look.woman ? 1.2 : 1.8}" stroke-linejoin="round"/>`;
  // The lights in both eyes come from the same side.
  return `${mirrored(eye)}<circle cx="173" cy="165" r="2.300" fill="#fff"/><circle cx="222" cy="165" r="2.300" fill="#fff"/>`;
}

function features(look: Look, skin: string[]) {
  // A tone of 0 returns the colour unchanged, so a woman's lips are exactly the red chosen here.
  // Otherwise they are the skin's shadow tone, lightened by 12 percent.
  const lips = look.woman ? tone(look.skin > 4 ? '#a8414a' : '#cf5a62', 0) : tone(skin[2], 0.12);
  // The bridge of the nose is drawn on one side only, so this part is not mirrored.
  const nose = `<path d="M195 168 Q193 186 188 195" fill="none" stroke="${skin[1]}" stroke-width="3" stroke-linecap="round" opacity=".55"/>
    <path d="M186 199 Q188 205 194 203 Q200 207 206 203 Q212 205 214 199 Q212 208 200 208.500 Q188 208 186 199Z" fill="${skin[2]}" opacity=".75"/>
    <ellipse cx="198" cy="193" rx="5.500" ry="7" fill="#fff" opacity=".22"/>`;
  // An open mouth is layered from the inside out: the dark hollow, the teeth, then the two lips
  // over their edges. The closed one has a dark line between the lips instead.
  const mouth = look.smile === 'open'
    ? `<path d="M176 219 Q200 225 224 219 Q217 241 200 241 Q183 241 176 219Z" fill="#6d1f26"/><path d="M179 220.500 Q200 226 221 220.500 Q218 230 200 230.500 Q182 230 179 220.500Z" fill="#fffdf9"/>
      <path d="M175 219 Q188 215 200 218.500 Q212 215 225 219 Q200 226 175 219Z" fill="${lips}"/><path d="M183 233.500 Q200 242 217 233.500 Q212 245.500 200 245.500 Q188 245.500 183 233.500Z" fill="${tone(lips, 0.12)}"/>`
    : `<path d="M179 222 Q190 217 200 220.500 Q210 217 221 222 Q200 227 179 222Z" fill="${lips}"/><path d="M181 223 Q200 228.500 219 223 Q213 234.500 200 234.500 Q187 234.500 181 223Z" fill="${tone(lips, 0.14)}"/>
      <path d="M176 221 Q188 224 200 224.500 Q212 224 224 221" fill="none" stroke="${tone(lips, -0.45)}" stroke-width="1.700" stroke-linecap="round"/><ellipse cx="197" cy="229.500" rx="7" ry="1.800" fill="#fff" opacity=".25"/>`;
  const folds = `<path d="M172 205 Q167 214 170 223" fill="none" stroke="${skin[2]}" stroke-width="1.800" stroke-linecap="round" opacity="${look.older ? 0.55 : 0.25}"/>`;
  // The beard comes before the mouth because its outline spreads over the lips, which must end up
  // on top. It comes after the folds, so it covers them where they meet.
  return `${nose}${mirrored(folds)}${look.beard ? beard(look) : ''}${mouth}`;
}

function beard(look: Look) {
  // Age wins over the given hair colour here, as it does for the hair on the head.
  const color = look.older ? '#b9b3ac' : look.hair ?? '#1d1513';
  // Runs from ear to ear along the jaw and back beneath the nose. A full beard ends at y = 284,
  // the others at 264; a man's chin ends at 259, so a short beard shows 5 units below it and a
  // full one 25.
  const under = `M141 172 C143 200 150 214 155 228 C166 250 182 ${look.beard === 'full' ? 282 : 264} 200 ${look.beard === 'full' ? 284 : 264} C218 ${look.beard === 'full' ? 282 : 264} 234 250 245 228 C250 214 257 200 259 172 C252 196 242 207 228 211 C214 214 208 211 200 211 C192 211 186 214 172 211 C158 207 148 196 141 172Z`;
  const lip = 'M200 210 C188 206 176 211 170 224 C180 216 192 216 200 217 C208 216 220 216 230 224 C224 211 212 206 200 210Z';
  // Returns before the jaw is drawn, and without the fuzz filter, so a moustache keeps smooth
  // edges.
  if (look.beard === 'moustache') return `<path d="${lip}" fill="${color}"/>`;
  const light = look.beard === 'stubble';
  // The fuzz filter displaces the edges so that they look like hair. Stubble lowers the opacity of
  // the whole group, letting the skin show through, and loses the pale highlight along the jaw.
  return `<g opacity="${light ? 0.3 : 0.96}"><path d="${under}" fill="${color}" filter="url(#fuzz)"/><path d="${lip}" fill="${tone(color, -0.1)}" filter="url(#fuzz)"/></g>
    <path d="M150 214 C164 250 182 ${look.beard === 'full' ? 276 : 258} 200 ${look.beard === 'full' ? 278 : 258}" stroke="#fff" stroke-width="5" fill="none" opacity="${light ? 0 : 0.08}"/>`;
}

/** Hair that falls behind the head. */
function behind(look: Look, hair: string) {
  // Only the styles that reach behind the head have an entry, and each of them has a second half
  // in front, so the two need changing together. Portrait draws this before the body, which
  // therefore hides the strands behind the shoulders. The ghutra and hijab are darkened here to
  // set the far side of the cloth apart from the near side.
  const shapes: Partial<Record<Look['top'], string>> = {
    long: `<path d="M200 66 C128 64 120 130 124 190 C126 240 112 300 106 348 C140 366 160 352 168 330 L232 330 C240 352 262 366 294 348 C288 300 274 240 276 190 C280 130 272 64 200 66Z" fill="url(#hair)"/>`,
    waves: `<path d="M200 64 C126 60 114 122 122 170 C102 196 124 220 108 248 C94 280 118 300 104 334 C138 362 158 346 168 326 L232 326 C242 346 262 362 296 334 C282 300 306 280 292 248 C276 220 298 196 278 170 C286 122 274 60 200 64Z" fill="url(#hair)"/>`,
    bob: `<path d="M200 66 C126 64 118 126 120 176 C120 220 114 244 118 258 C140 272 162 262 170 244 L230 244 C238 262 260 272 282 258 C286 244 280 220 280 176 C282 126 274 64 200 66Z" fill="url(#hair)"/>`,
    bun: `<circle cx="200" cy="62" r="31" fill="url(#hair)"/><path d="M178 50 q22 -16 44 4 M174 66 q26 -18 50 0" stroke="${tone(hair, 0.25)}" stroke-width="2" fill="none" opacity=".6"/>`,
    afro: `<g filter="url(#fuzz)"><path d="M200 38 C150 30 108 66 106 116 C90 150 104 190 130 206 L270 206 C296 190 310 150 294 116 C292 66 250 30 200 38Z" fill="url(#hair)"/></g>`,
    ghutra: `<path d="M200 58 C132 56 122 118 122 168 C118 230 92 280 84 372 L150 384 L166 300 L234 300 L250 384 L316 372 C308 280 282 230 278 168 C278 118 268 56 200 58Z" fill="${tone(look.cloth ?? '#fbfaf6', -0.16)}"/>`,
    shemagh: `<path d="M200 58 C132 56 122 118 122 168 C118 230 92 280 84 372 L150 384 L166 300 L234 300 L250 384 L316 372 C308 280 282 230 278 168 C278 118 268 56 200 58Z" fill="url(#check)"/><path d="M140 180 L110 380 L150 384 L166 300 L234 300 L250 384 L290 380 L260 180Z" fill="#000" opacity=".16"/>`,
    hijab: `<path d="M200 60 C134 58 118 118 122 176 C124 236 110 290 100 350 L300 350 C290 290 276 236 278 176 C282 118 266 58 200 60Z" fill="${tone(look.cloth ?? '#23222b', -0.2)}"/>`,
  };
  // Styles without an entry, such as short hair or a cap, add nothing to the picture.
  return shapes[look.top] ?? '';
}

/** Hair or cloth that lies over the forehead. */
function front(look: Look, hair: string) {
  // Attributes shared by the highlight strokes, in a tone 32 percent lighter than the hair, so
  // they stay visible on dark and light hair alike.
  const shine = `stroke="${tone(hair, 0.32)}" fill="none" stroke-linecap="round" stroke-width="2.400" opacity=".5"`;
  const cloth = look.cloth ?? '#fbfaf6';
  // One shape for both the ghutra and the shemagh, with an opening for the face. The shemagh
  // passes the red check pattern and a fixed fold colour, so the cloth colour has no effect on it.
  const scarf = (fill: string, fold: string) => `
    <path d="M200 56 C140 54 124 104 122 158 C121 200 106 250 90 330 C96 350 108 366 120 374 C134 330 146 280 150 236 C144 214 140 190 140 164 C140 128 160 108 200 108 C240 108 260 128 260 164 C260 190 256 214 250 236 C254 280 268 330 280 374 C294 366 304 350 310 330 C294 250 279 200 278 158 C276 104 260 54 200 56Z" fill="${fill}"/>
    <path d="M132 170 C132 214 118 280 104 340 M142 226 C138 270 130 310 120 350 M268 170 C268 214 282 280 296 340" stroke="${fold}" stroke-width="2.600" fill="none" opacity=".55"/>
    <path d="M152 106 C166 90 184 84 206 84" stroke="#fff" stroke-width="4" fill="none" opacity=".35"/>`;
  // Two dark bands with a thin highlight, appended after the scarf so that they lie on top of it.
  const agal = `<path d="M127 118 C148 88 252 88 273 118 L274 130 C252 101 148 101 126 130Z" fill="#17151a"/><path d="M126 133 C148 105 252 105 274 133 L274 143 C252 117 148 117 126 143Z" fill="#232027"/><path d="M150 101 Q174 93 200 94" stroke="#6b6570" stroke-width="2" fill="none"/>`;
  // Every style needs an entry; a bald head gets just a streak of light. Curls are eleven circles
  // given as x, y and radius, each with its own highlight scaled to the radius. The folds of a
  // hijab must contrast with the cloth: they are darkened when its red channel is above 90 and
  // lightened otherwise, so "#23222b", with a red of 35, gets lighter folds.
  const shapes: Record<Look['top'], string> = {
    bald: `<path d="M158 122 Q172 100 200 98" stroke="#fff" stroke-width="7" fill="none" opacity=".2" stroke-linecap="round"/>`,
    short: `<path d="M138 160 C128 92 158 58 206 60 C256 60 274 100 262 160 C260 146 256 134 250 126 C232 116 222 104 214 108 C190 122 164 114 152 126 C144 136 142 146 138 160Z" fill="url(#hair)"/><path d="M160 88 Q182 70 212 74 M152 104 Q178 84 206 88" ${shine}/>`,
    fade: `<path d="M139 158 C134 118 144 98 150 92 C160 66 240 66 250 92 C256 98 266 118 261 158 C258 140 254 128 250 116 C232 108 168 108 150 116 C146 128 142 140 139 158Z" fill="url(#hair)" filter="url(#fuzz)"/><path d="M160 88 Q186 74 220 80" ${shine}/>`,
    parted: `<path d="M138 162 C124 100 146 62 196 58 C252 52 282 96 262 162 C262 142 258 128 248 116 C222 116 190 108 172 92 C166 112 152 122 146 136 C141 146 140 152 138 162Z" fill="url(#hair)"/><path d="M176 86 Q210 66 246 98 M180 94 Q214 80 250 112" ${shine}/>`,
    curls: `<g filter="url(#fuzz)">${[[150, 112, 20], [158, 90, 22], [180, 74, 24], [208, 70, 25], [234, 80, 23], [250, 102, 20], [170, 104, 18], [196, 98, 20], [222, 102, 18], [143, 134, 12], [257, 132, 12]].map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#hair)"/><path d="M${x - r * 0.5} ${y} a${r * 0.5} ${r * 0.5} 0 0 1 ${r * 0.8} -${r * 0.4}" ${shine}/>`).join('')}</g>`,
    long: `<path d="M200 70 C150 66 130 104 134 168 C136 196 134 220 128 250 C146 220 150 180 152 158 C156 132 178 120 206 100 C226 120 246 134 249 160 C251 184 254 220 272 250 C266 220 264 196 266 168 C270 104 250 66 200 70Z" fill="url(#hair)"/><path d="M150 120 Q168 92 200 82 M142 170 Q142 130 160 106 M256 170 Q256 130 236 104" ${shine}/>`,
    waves: `<path d="M190 68 C146 68 128 106 134 166 C126 190 140 206 128 238 C152 216 148 180 154 156 C162 130 196 124 222 96 C240 116 246 138 248 160 C252 190 262 214 274 238 C262 206 274 190 266 166 C274 104 246 66 190 68Z" fill="url(#hair)"/><path d="M146 136 Q160 96 204 84 M138 190 Q140 160 146 146 M260 190 Q258 140 236 108" ${shine}/>`,
    bob: `<path d="M200 70 C148 66 126 108 134 176 C138 160 146 140 156 128 C184 132 222 126 238 112 C252 130 262 154 266 176 C274 108 252 66 200 70Z" fill="url(#hair)"/><path d="M150 114 Q170 84 210 82 M156 122 Q186 106 230 104" ${shine}/>`,
    bun: `<path d="M139 168 C130 100 154 70 200 70 C246 70 270 100 261 168 C258 134 240 112 200 108 C160 112 142 134 139 168Z" fill="url(#hair)"/><path d="M152 118 Q172 84 200 80 M246 116 Q228 86 204 82 M166 106 Q182 90 200 88" ${shine}/>`,
    afro: `<g filter="url(#fuzz)"><path d="M138 156 C132 110 154 82 200 80 C246 82 268 110 262 156 C256 130 238 114 200 112 C162 114 144 130 138 156Z" fill="url(#hair)"/></g>`,
    ghutra: `${scarf(`url(#cloth)`, tone(cloth, -0.25))}${agal}`,
    shemagh: `${scarf('url(#check)', '#7d1622')}${agal}`,
    hijab: `<path d="M200 58 C138 56 122 110 126 170 C128 226 150 262 178 280 C120 300 112 330 104 360 C150 392 254 392 298 356 C290 326 270 300 226 280 C252 262 272 226 274 170 C278 110 262 56 200 58ZM200 106 C240 106 256 132 255 162 C254 206 236 249 200 250 C164 249 146 206 145 162 C144 132 160 106 200 106Z" fill="url(#cloth)" fill-rule="evenodd"/>
      <path d="M146 120 Q164 78 210 76 M136 176 Q138 238 176 270 M264 180 Q262 230 232 264 M128 330 Q190 352 262 296 M120 348 Q200 380 284 326" stroke="${tone(cloth, look.cloth && parseInt(look.cloth.slice(1, 3), 16) > 90 ? -0.22 : 0.22)}" stroke-width="2.400" fill="none" opacity=".65"/>`,
    turban: `<path d="M134 150 C112 84 150 40 204 40 C262 40 288 90 266 150 C250 122 228 108 200 104 C172 108 150 122 134 150Z" fill="url(#cloth)"/><path d="M134 148 C150 104 196 86 262 66 M130 130 C146 90 190 66 240 50 M266 148 C250 106 214 92 200 90 C176 80 150 84 132 108 M138 96 C160 60 186 52 214 44" stroke="${tone(cloth, -0.3)}" stroke-width="2.600" fill="none" opacity=".7"/>`,
    cap: `<path d="M138 150 C130 86 156 58 202 58 C248 58 270 88 262 150 C256 136 240 128 200 127 C160 128 144 136 138 150Z" fill="url(#cloth)"/><path d="M136 148 C150 122 250 122 264 148 C240 138 160 138 136 148Z" fill="${tone(cloth, -0.35)}"/><path d="M202 58 V126 M168 68 Q160 96 162 128 M236 68 Q242 96 240 128" stroke="${tone(cloth, -0.25)}" stroke-width="2" fill="none"/><circle cx="202" cy="59" r="4" fill="${tone(cloth, -0.25)}"/>`,
  };
  return shapes[look.top];
}

function glasses(look: Look) {
  // An empty string keeps the template in portrait free of the word "undefined".
  if (!look.glasses) return '';
  const dark = look.glasses === 'sun';
  // Drawn for the left eye and mirrored. Square glasses and sunglasses share the second shape and
  // the dark frame colour.
  const frame = look.glasses === 'round' ? `<circle cx="175" cy="170" r="20.500"/>` : `<path d="M154 156 Q175 151 196 157 Q197 184 176 186 Q155 186 154 156Z"/>`;
  const color = look.glasses === 'round' ? '#b98a3e' : '#1c1a20';
  // Clear lenses are white at a tenth of full opacity, so the eyes stay visible, while sunglasses
  // nearly hide them. The streaks of reflection are written out for each lens instead of mirrored,
  // so both slant the same way.
  return `<g fill="${dark ? '#1c1a24' : '#fff'}" fill-opacity="${dark ? 0.93 : 0.1}" stroke="${color}" stroke-width="3.200">${mirrored(frame)}</g>
    <path d="M195 165 Q200 161 205 165 M154 164 L139 160 M246 164 L261 160" stroke="${color}" stroke-width="3.200" fill="none"/>
    <path d="M162 176 L178 158 M212 176 L228 158" stroke="#fff" stroke-width="${dark ? 5 : 3}" opacity="${dark ? 0.22 : 0.35}" stroke-linecap="round"/>`;
}

/** A portrait, as the text of an SVG picture. */
export function portrait(look: Look, seed: number) {
  const skin = skins[look.skin - 1];
  // Grey replaces any given colour for an older person. Brows read look.hair themselves and do not
  // see this value.
  const hair = look.older ? '#a7a19b' : look.hair ?? '#1f1614';
  // A hijab without a colour is dark, other cloth is off-white. The value feeds the cloth
  // gradient, while behind and front work out their own shades from look.cloth, so a changed
  // default has to be carried over there.
  const cloth = look.cloth ?? (look.top === 'hijab' ? '#23222b' : '#fbfaf6');
  const head = headPath(look);
  // The x of the neck's left edge at the top and at the bottom. The right edge is 400 minus each,
  // so 169 and 166 pair with 231 and 234.
  const [inner, outer] = look.woman ? [177, 175] : [169, 166];
  // The control point decides how far the skin dips into the collar. The curve passes halfway to
  // it, so 316 gives a lowest point of 304 and 338 gives 315. The closed collars of the kandura
  // and suit take the shallower one.
  const neck = `M${inner} 226 L${outer} 292 Q200 ${look.wear === 'kandura' || look.wear === 'suit' ? 316 : 338} ${400 - outer} 292 L${400 - inner} 226Z`;
  // A separate sequence from the one in backdrop, so changes to the number of lights leave the
  // tilt of the head as it was.
  const roll = dice(seed + 7);
  const wear = clothes(look);
  // These three wrap the ears, so none are drawn. A turban or cap leaves them visible.
  const covered = ['ghutra', 'shemagh', 'hijab'].includes(look.top);
  // The ear reaches past the side of the face, and the head is drawn over its inner edge, which
  // hides the join.
  const ear = `<path d="M143 160 C130 150 124 164 130 182 C133 194 140 198 146 194Z" fill="url(#skin)"/><path d="M138 168 q-5 8 3 18" stroke="${skin[2]}" stroke-width="2" fill="none" opacity=".6"/>${look.woman ? '<circle cx="136" cy="198" r="3.400" fill="#f3d27a"/>' : ''}`;
  // The order of the layers carries the picture: hair behind, body, neck, collar, ears, head,
  // features, eyes, hair in front, and glasses last. The background stays outside the tilted
  // group, so turning the figure uncovers no corner. The tilt and scale pivot on (200, 330), near
  // the lower edge of the window, so the head sways while the shoulders hardly move. The seed also
  // sets the noise of the fuzz and of the grain laid over everything.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="50 34 300 300">
  <defs>
    <linearGradient id="skin" x1="0" y1=".1" x2="1" y2=".6"><stop offset="0" stop-color="${tone(skin[0], 0.12)}"/><stop offset=".45" stop-color="${skin[0]}"/><stop offset="1" stop-color="${skin[1]}"/></linearGradient>
    <linearGradient id="shade"><stop offset="0" stop-color="${skin[2]}"/><stop offset="1" stop-color="${skin[2]}"/></linearGradient>
    <linearGradient id="hair" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${tone(hair, 0.22)}"/><stop offset=".5" stop-color="${hair}"/><stop offset="1" stop-color="${tone(hair, -0.35)}"/></linearGradient>
    <linearGradient id="cloth" x1="0" y1="0" x2="1" y2=".8"><stop offset="0" stop-color="${tone(cloth, 0.2)}"/><stop offset=".5" stop-color="${cloth}"/><stop offset="1" stop-color="${tone(cloth, -0.25)}"/></linearGradient>
    <pattern id="check" width="9" height="9" patternUnits="userSpaceOnUse" patternTransform="rotate(38)"><rect width="9" height="9" fill="#fbf3ef"/><path d="M0 0H5V5H0Z M6.500 6.500h2v2h-2Z" fill="#b3202f"/></pattern>
    <radialGradient id="cheek"><stop offset="0" stop-color="${look.skin > 4 ? '#b4402f' : '#f0604f'}" stop-opacity="${look.woman ? 0.34 : 0.2}"/><stop offset="1" stop-color="#f0604f" stop-opacity="0"/></radialGradient>
    <filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="5"/></filter>
    <filter id="blur" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="9"/></filter>
    <filter id="fuzz"><feTurbulence type="fractalNoise" baseFrequency=".32" numOctaves="2" seed="${seed}"/><feDisplacementMap in="SourceGraphic" scale="7"/></filter>
    <filter id="grain"><feTurbulence type="fractalNoise" baseFrequency=".9" numOctaves="2" seed="${seed}"/><feColorMatrix values="0 0 0 0 .5  0 0 0 0 .5  0 0 0 0 .5  0 0 0 .9 -.32"/></filter>
    <clipPath id="head"><path d="${head}"/></clipPath>
  </defs>
  ${backdrop(look, seed)}
  <g transform="translate(200 330) rotate(${roll(-2.5, 2.5)}) scale(${look.woman ? 1.02 : 1.05}) translate(-200 -330)">
    ${behind(look, hair)}
    <g transform="translate(0 -22)">
      ${wear.body}
      <path d="${neck}" fill="url(#skin)"/>
      <clipPath id="neck"><path d="${neck}"/></clipPath>
      <g clip-path="url(#neck)"><path d="M150 230 H250 V276 Q200 322 150 276Z" fill="${skin[2]}" opacity=".62" filter="url(#soft)"/></g>
      ${wear.collar}
    </g>
    ${covered ? '' : mirrored(ear)}
    <path d="${head}" fill="url(#skin)"/>
    <g clip-path="url(#head)">
      <path d="M262 90 L262 262 L206 262 Q250 226 240 168 Q236 120 220 84Z" fill="${skin[2]}" opacity=".34" filter="url(#blur)"/>
      <path d="M130 84 H270 V118 Q200 100 130 126Z" fill="${skin[2]}" opacity="${look.top === 'bald' ? 0 : 0.5}" filter="url(#soft)"/>
      <circle cx="164" cy="198" r="21" fill="url(#cheek)"/><circle cx="236" cy="198" r="21" fill="url(#cheek)"/>
      <ellipse cx="180" cy="132" rx="26" ry="13" fill="#fff" opacity=".16" filter="url(#soft)"/>
    </g>
    ${features(look, skin)}
    ${eyes(look)}
    ${front(look, hair)}
    ${glasses(look)}
  </g>
  <rect x="50" y="34" width="300" height="300" filter="url(#grain)" opacity=".22" style="mix-blend-mode:soft-light"/>
</svg>`;
}
