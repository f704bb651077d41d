import { expect, test } from 'vitest';
import { fold } from './fold';

test.each([
  ['Türkiye', 'TURK'],
  ['Curaçao', 'curacao '],
  ['الإمارات العربية المتحدة', 'الامارات العربيه'],
  ['ألمانيا', 'المانيا'],
  ['فاطمة', 'فاطمه'],
  ['مُصْطَفى', 'مصطفي'],
  ['مـحـمـد', 'محمد'],
  ['مكي الهاشمي', 'مکی الہاشمی'],
  ['अफ़ग़ानिस्तान', 'अफगान'],
])('%s is found as %s', (name, typed) => {
  expect(fold(name)).toContain(fold(typed));
});
