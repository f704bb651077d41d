import type { ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { AdForm } from './AdForm';
import { firstStepRows } from './firstStepRows';
import { motorsBasics } from './layouts';
import { useFirstStep } from './useFirstStep';
import { motorsWizard } from './wizards';

export default function MotorsAds({ route, navigation }: ScreenProps<'MotorsAds'>) {
  const form = useFirstStep(motorsWizard, route.params);
  return (
    <AdForm
      rows={motorsBasics}
      form={form}
      own={firstStepRows(form)}
      onBack={() => goTab(navigation, 'Motors')}
      step={1}
      action="Next"
    />
  );
}
