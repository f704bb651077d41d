export const phrases = [
  ['logout from Account', 'تسجيل الخروج من الحساب', 'खाते से लॉग आउट करें', 'অ্যাকাউন্ট থেকে লগ আউট করুন'],
];
