import type { ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { AdForm } from './post/AdForm';
import { firstStepRows } from './post/firstStepRows';
import { motorsBasics } from './post/layouts';
import { useFirstStep } from './post/useFirstStep';
import { motorsWizard } from './post/wizards';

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
