export const phrases = [
  ['Mention {{name}}', 'الإشارة إلى {{name}}', '{{name}} का ज़िक्र करें', '{{name}}-কে মেনশন করুন'],
];
