/** At most `longest` characters, for where no `numberOfLines` can cut a text: alerts, notifications, labels. */
export const shorten = (text: string, longest = 80) =>
  // Half an emoji at the cut would show as a box.
  text.length > longest ? `${text.slice(0, longest - 3).replace(/[\ud800-\udbff]$/, '')}…` : text;
