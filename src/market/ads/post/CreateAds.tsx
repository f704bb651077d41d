import type { ScreenProps } from '#/core/navigation/route';
import { AdForm } from './AdForm';
import { firstStepRows } from './firstStepRows';
import { propertyBasics } from './layouts';
import { useFirstStep } from './useFirstStep';
import { propertyWizard } from './wizards';

export default function CreateAds({ route: { params }, navigation }: ScreenProps<'CreateAds'>) {
  const form = useFirstStep(propertyWizard, params);
  return (
    <AdForm
      rows={propertyBasics}
      form={form}
      own={firstStepRows(form)}
      onBack={() => navigation.goBack()}
      step={1}
      action={form.editing ? 'Continue Editing' : 'Continue'}
      below
    />
  );
}
