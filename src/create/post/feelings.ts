export interface Feeling {
  key: string;
  emoji: string;
  label: string;
}

export const FEELINGS: Feeling[] = Object.entries({
  happy: '😊',
  loved: '🥰',
  excited: '🤩',
  grateful: '🙏',
  blessed: '😇',
  proud: '😌',
  relaxed: '😎',
  motivated: '💪',
  funny: '😂',
  hungry: '😋',
  tired: '😴',
  sad: '😢',
  angry: '😠',
  sick: '🤒',
  thoughtful: '🤔',
  celebrating: '🎉',
}).map(([key, emoji]) => ({ key, emoji, label: key }));
