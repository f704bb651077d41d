import { leftToRight } from '#/i18n/leftToRight';
import { t } from '#/i18n/t';

const HOUR = 3_600_000;

/** Empty for a date that can't be read. */
export function getTimeAgo(createdAt: string, now: number) {
  const hours = Math.floor((now - Date.parse(createdAt)) / HOUR);
  if (Number.isNaN(hours)) return '';
  if (hours < 1) return 'Just now';
  if (hours < 24) return `${hours} hrs ago`;
  const days = Math.floor(hours / 24);
  return days > 1 ? `${days} days ago` : '1 day ago';
}

/** A band of amounts, or a word such as "Negotiable"; in the user's language. */
export const salaryText = (salary: string) => (/^\d/.test(salary) ? leftToRight(salary) : t(salary));
