import type { ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { AdForm } from './AdForm';
import { motorsDetails } from './layouts';
import { MotorsNumbers } from './rows/NumberRows';
import { useSecondStep } from './useSecondStep';
import { motorsWizard } from './wizards';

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
