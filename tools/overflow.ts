import type { Page } from 'playwright-core';

/** Runs in the page, so it stands alone: named inner functions would bring the compiler's helpers with them. */
function findOverflow() {
  const ROUNDING = 2;
  // One line for a box, however many rows leave it.
  const found = new Map<Element, string>();
  for (const element of document.body.querySelectorAll<HTMLElement>('*')) {
    if (!(element instanceof HTMLElement) || !element.checkVisibility({ opacityProperty: true })) continue;
    const style = getComputedStyle(element);
    const inner = element.getBoundingClientRect();
    // What is moved or scaled is where it should be: a pager's row, a zoomed picture.
    if (!inner.width || !inner.height || element.style.transform || !new DOMMatrix(style.transform).isIdentity)
      continue;
    // A line of text is measured as a whole, by its block.
    if (style.display === 'inline') continue;

    let box = element.parentElement!;
    while (getComputedStyle(box).display === 'contents') box = box.parentElement!;
    const boxStyle = getComputedStyle(box);
    const text = element.textContent.replace(/[\s\ue000-\uf8ff]+/g, ' ').trim();
    let outer = box.getBoundingClientRect();

    if (['absolute', 'fixed'].includes(style.position)) {
      // A badge may leave its box. A menu may too, but not the window.
      let above: HTMLElement | null = box;
      while (above && !/auto|scroll/.test(getComputedStyle(above).overflow)) above = above.parentElement;
      if (above || !text) continue;
      outer = new DOMRect(0, 0, innerWidth, innerHeight);
    } else if (!text && boxStyle.overflow === 'hidden') continue; // A cropped picture.

    const [top, end, bottom, start] = [style.marginTop, style.marginRight, style.marginBottom, style.marginLeft].map(
      (margin) => Math.min(0, parseFloat(margin) || 0),
    );
    let across = Math.max(outer.left - inner.left + start, inner.right - outer.right + end);
    let down = Math.max(outer.top - inner.top + top, inner.bottom - outer.bottom + bottom);
    if (/auto|scroll/.test(boxStyle.overflowX)) across = 0;
    if (/auto|scroll/.test(boxStyle.overflowY)) down = 0;

    const holdsText = [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE);
    const shortened = style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none';
    if (text && holdsText && !shortened && element.tagName !== 'TEXTAREA') {
      across = Math.max(across, element.scrollWidth - element.clientWidth);
      // Letters may be taller than their line.
      down = Math.max(down, element.scrollHeight - element.clientHeight - parseFloat(style.fontSize));
    }

    if (Math.max(across, down) <= ROUNDING) continue;
    const name = text.slice(0, 40) || element.closest('[aria-label]')?.ariaLabel || 'something without text';
    const amount = across > down ? `${Math.round(across)} points too wide` : `${Math.round(down)} points too tall`;
    found.set(box, `"${name}" is ${amount} for its box`);
  }
  return [...found.values()];
}

/** What runs out of its box where nothing scrolls. Badges, cropped pictures and ellipses are meant to. */
export const overflowOf = (page: Page) => page.evaluate(findOverflow);
