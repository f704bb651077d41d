export const phrases = [
  ['Mention {{name}}', 'الإشارة إلى {{name}}', '{{name}} को मेंशन करें', '{{name}}-কে মেনশন করুন'],
];
