import type { RouteName, ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { Posted } from '../pay/Posted';
import type { Vertical } from '../records';

const homes: Record<Vertical, RouteName> = {
  Property: 'PropertyDashboard',
  Motors: 'Motors',
  classified: 'FilterClassified',
  'Furniture and Garden': 'FilterFurniture',
};

/** After an ad was posted with a package that costs nothing. */
export default function ConfirmAds({ route, navigation }: ScreenProps<'ConfirmAds'>) {
  const goHome = () => goTab(navigation, homes[route.params?.item ?? 'Property']);
  return (
    <Posted
      title="Ad Posted Successfully!"
      message="Thank you for posting your ad. We will get back to you soon after approval."
      action="Go to Dashboard"
      onAction={goHome}
    />
  );
}
