const svg = (width: number, height: number, drawing: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;

const streets = Array.from({ length: 13 }, (_, line) => `M${line * 38 - 70} -120V344M-80 ${line * 36 - 120}H400`).join('');

/** Behind "Show Map". It has no ground of its own, so that it turns dark by night. */
export const blurredMap = svg(317, 224, `<filter id="blur"><feGaussianBlur stdDeviation="1.4"/></filter><mask id="land"><path d="M-20 -20H340V240H-20Z" fill="#fff"/><circle cx="-30" cy="-80" r="182"/></mask>
  <g filter="url(#blur)"><circle cx="-30" cy="-80" r="180" fill="#4aa3e8" opacity=".5"/><g mask="url(#land)"><g transform="rotate(-38 158 112)" fill="none">
  <path d="${streets}" stroke="#8a9099" stroke-width="3.5" opacity=".4"/><path d="M238 100H306V128H238ZM10 64H40V128H10ZM162 208H230V236H162Z" fill="#57b86a" opacity=".45"/>
  <path d="M-80 60H400" stroke="#f2b84b" stroke-width="9"/><path d="M-80 168H400" stroke="#f2b84b" stroke-width="5"/></g></g></g>`);

/** For a seller without a picture. */
export const nobody = svg(160, 160, '<path d="M0 0H160V160H0Z" fill="#e4e6eb"/><g fill="#8a8d91"><circle cx="80" cy="62" r="28"/><path d="M20 160C20 120 44 100 80 100S140 120 140 160Z"/></g>');
