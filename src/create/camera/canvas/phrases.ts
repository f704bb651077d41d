export const phrases = [['Remove music', 'إزالة الموسيقى', 'संगीत हटाएँ', 'মিউজিক সরান']];
