import Ionicons from '@expo/vector-icons/Ionicons';
import { Fragment, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { takesPlace } from '#/ui/doubleTap';
import { Footer } from '#/ui/Footer';
import { Button } from '#/ui/form/Button';
import { ChipChoice, ChipChoices } from '#/ui/form/ChipChoice';
import { OptionRow } from '#/ui/form/OptionRow';
import { ScrollScreen } from '#/ui/Screen';
import type { EntriesState } from './entries';
import type { OwnRow, Row } from './layouts';
import { Question } from './rows/Question';
import { ReadyDate } from './rows/ReadyDate';
import { TextEntry } from './rows/TextEntry';

interface AdFormProps {
  rows: Row[];
  /** While it is `saving`, its fields are locked: what is changed then wouldn't be sent. */
  form: EntriesState & { save: () => void; busy: boolean; saving: boolean };
  own: Partial<Record<OwnRow, ReactNode>>;
  /** Beside the back chevron. */
  title?: string;
  onBack: () => void;
  /** Of a wizard's two. */
  step?: 1 | 2;
  /** On the button that saves, which stands in the header unless it is `below`. */
  action: string;
  below?: boolean;
}

/** The page of every ad form. */
export function AdForm({ rows, form, own, title = 'Back', onBack, step, action, below }: AdFormProps) {
  const save = {
    title: action,
    loading: form.busy,
    onPress: takesPlace(() => {
      Keyboard.dismiss();
      form.save();
    }),
  };
  const header = (
    <View>
      <View style={styles.header}>
        <Pressable accessibilityRole="button" accessibilityLabel={t('Back')} onPress={onBack} style={styles.back}>
          <Ionicons name="chevron-back" size={24} color={D.text} />
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </Pressable>
        {below ? null : <Button compact {...save} style={styles.action} />}
      </View>
      <View style={[styles.rule, step && styles.track]}>
        {step ? <View style={[styles.progress, { width: `${step * 50}%` }]} /> : null}
      </View>
    </View>
  );
  return (
    <ScrollScreen
      header={header}
      footer={
        below && (
          <Footer>
            <Button {...save} />
          </Footer>
        )
      }
      contentStyle={styles.content}
    >
      <View aria-disabled={form.saving} style={[styles.rows, form.saving && styles.locked]}>
        {rows.map((row, index) => (
          <Fragment key={index}>{row.kind === 'own' ? own[row.name] : <FormRow row={row} form={form} />}</Fragment>
        ))}
      </View>
    </ScrollScreen>
  );
}

function FormRow({ row, form }: { row: Exclude<Row, { kind: 'own' }>; form: EntriesState }) {
  const { entries, change } = form;
  switch (row.kind) {
    case 'text':
      return (
        <Question heading={row.heading} hint={row.hint}>
          <TextEntry row={row} form={form} />
        </Question>
      );
    case 'pair':
      return (
        <View style={styles.pair}>
          {row.rows.map((half) => (
            <View key={half.key} style={styles.half}>
              <TextEntry row={half} form={form} />
            </View>
          ))}
        </View>
      );
    case 'readyDate':
      return <ReadyDate {...form} />;
    case 'several':
      return (
        <Question heading={row.heading}>
          <ChipChoices
            label={row.heading}
            options={row.options}
            values={entries[row.key]}
            onChange={(values) => change({ [row.key]: values })}
          />
        </Question>
      );
    case 'radio':
      return (
        <Question heading={row.heading}>
          <View style={styles.radios}>
            {row.options.map((option) => (
              <OptionRow
                key={option}
                label={option}
                selected={entries[row.key] === option}
                onPress={() => change({ [row.key]: option })}
              />
            ))}
          </View>
        </Question>
      );
    default:
      return (
        <Question heading={row.heading} hint={row.hint}>
          <ChipChoice
            sideways={row.kind === 'sideways'}
            label={row.heading}
            options={row.options}
            value={entries[row.key]}
            onChange={(value) => change({ [row.key]: value })}
          />
        </Question>
      );
  }
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: D.space.md,
    paddingEnd: D.space.lg,
  },
  back: { flexShrink: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 10 },
  title: { ...D.font.title, flexShrink: 1 },
  action: { minWidth: 84 },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: D.divider },
  track: { height: 3, backgroundColor: D.fill },
  progress: { height: 3, backgroundColor: D.primary },
  content: { padding: D.space.lg, paddingBottom: 32 },
  rows: { gap: D.space.lg },
  locked: { pointerEvents: 'none', opacity: 0.55 },
  pair: { flexDirection: 'row', gap: D.space.sm },
  half: { flex: 1 },
  radios: { paddingVertical: D.space.sm, borderWidth: 1, borderColor: D.divider, borderRadius: D.radius.lg },
});
