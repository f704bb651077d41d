import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

export const Question = ({ children }: PropsWithChildren) => (
  <Text accessibilityRole="header" style={stepStyles.question}>
    {children}
  </Text>
);

/** What a step asks, above its controls. */
export const StepPage = ({ question, children }: PropsWithChildren<{ question: string }>) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={stepStyles.page}>
    <Question>{question}</Question>
    {children}
  </ScrollView>
);

export const stepStyles = StyleSheet.create({
  page: { flexGrow: 1, padding: D.space.lg, gap: D.space.md },
  question: { fontSize: 22, fontWeight: '700', color: D.text, marginVertical: D.space.xs },
});
