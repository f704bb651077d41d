export const phrases = [
  ['User id', 'معرّف المستخدم', 'यूज़र आईडी', 'ইউজার আইডি'],
];
