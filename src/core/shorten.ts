/** At most 80 characters, for where no `numberOfLines` can cut a text: alerts, notifications, labels. */
export const shorten = (text: string) =>
  // Half an emoji at the cut would show as a box.
  text.length > 80 ? `${text.slice(0, 77).replace(/[\ud800-\udbff]$/, '')}…` : text;
