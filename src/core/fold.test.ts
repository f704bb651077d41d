import { expect, test } from 'vitest';
import { fold, foldName } from './fold';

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
  ['علی\u200cرضا', 'علیرضا'],
  ['\u200e+971 50', '+٩٧١'],
  ['٣ غرف', '3'],
])('%s is found as %s', (name, typed) => {
  expect(fold(name)).toContain(fold(typed));
});

test.each([
  ['عبد الله', 'عبدالله'],
  ['عبدالله', 'عبد الله'],
  ['Abdul Rahman', 'abdulrah'],
])('%s is the name that %s finds', (name, typed) => {
  expect(foldName(name)).toContain(foldName(typed));
});
