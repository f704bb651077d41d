import { useState } from 'react';
import { DatePicker } from '#/ui/DatePicker';
import { SelectField } from '#/ui/form/SelectField';
import type { EntriesState } from '../entries';

export function ReadyDate({ entries: { readyDate }, change }: EntriesState) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <SelectField label="Ready by" value={readyDate.toLocaleDateString()} onPress={() => setOpen(true)} />
      <DatePicker
        visible={open}
        title="Ready by"
        value={readyDate}
        onPick={(date) => change({ readyDate: date })}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
