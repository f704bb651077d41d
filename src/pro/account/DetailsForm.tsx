import type { CreatorProfile } from '#/dodovu/feed/creatorRecords';
import { leftToRight } from '#/i18n/leftToRight';
import { Chip } from '#/ui/Chip';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { Card, Hint, Wrap } from '../kit/Card';
import { type Kind, kinds } from './kinds';
import type { Account } from './useAccount';

export function DetailsForm({ kind, form, saving, busy, submit, choose }: Account & { kind: Kind }) {
  const field = (name: keyof CreatorProfile) => ({
    value: form.values[name],
    onChangeText: (typed: string) => form.edit({ [name]: typed }),
  });
  return (
    <Card title="Details">
      <Wrap>
        {kinds[kind].categories.map((category) => (
          <Chip
            key={category}
            title={category}
            selected={category === form.values.category}
            onPress={() => form.edit({ category })}
          />
        ))}
      </Wrap>
      <Field
        label={kind === 'business' ? 'Category' : 'Category (optional)'}
        placeholder="Or type your own"
        maxLength={60}
        {...field('category')}
      />
      <Field
        label="Contact email (optional)"
        placeholder="hello@example.com"
        keyboardType="email-address"
        autoComplete="email"
        maxLength={120}
        {...field('contactEmail')}
      />
      <Field
        label="Contact phone (optional)"
        placeholder={leftToRight('+971 50 000 0000')}
        keyboardType="phone-pad"
        autoComplete="tel"
        maxLength={40}
        {...field('contactPhone')}
      />
      <Field
        label="Website (optional)"
        placeholder="https://example.com"
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={200}
        {...field('website')}
      />
      <Hint>Anything you add here appears as a button on your profile.</Hint>
      <Button
        title={saving ? 'Save details' : `Switch to ${kind} account`}
        loading={busy}
        onPress={() => submit(kind)}
      />
      <Button title="Cancel" variant="grey" disabled={busy} onPress={() => choose(undefined)} />
    </Card>
  );
}
