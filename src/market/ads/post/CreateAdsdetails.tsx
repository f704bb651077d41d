import type { ScreenProps } from '#/core/navigation/route';
import { AdForm } from './AdForm';
import { propertyDetails } from './layouts';
import { PropertyNumbers } from './rows/NumberRows';
import { PlaceRow } from './rows/PlaceRow';
import { useSecondStep } from './useSecondStep';
import { propertyWizard } from './wizards';

export default function CreateAdsdetails({ route: { params }, navigation }: ScreenProps<'CreateAdsdetails'>) {
  const form = useSecondStep(propertyWizard, params);
  return (
    <AdForm
      rows={propertyDetails}
      form={form}
      own={{ numbers: <PropertyNumbers {...form} />, place: <PlaceRow form={form} /> }}
      onBack={() => navigation.goBack()}
      step={2}
      action="Next"
    />
  );
}
