import type { ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { AdForm } from './post/AdForm';
import { motorsDetails } from './post/layouts';
import { MotorsNumbers } from './post/rows/NumberRows';
import { useSecondStep } from './post/useSecondStep';
import { motorsWizard } from './post/wizards';

export default function MotorsAdsdetails({ route, navigation }: ScreenProps<'MotorsAdsdetails'>) {
  const form = useSecondStep(motorsWizard, route.params);
  return (
    <AdForm
      rows={motorsDetails}
      form={form}
      own={{ numbers: <MotorsNumbers {...form} /> }}
      onBack={() => goTab(navigation, 'Motors')}
      step={2}
      action="Finish"
    />
  );
}
