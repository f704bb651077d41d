import type { RouteName, ScreenProps } from '#/core/navigation/route';
import { goTab } from '#/shell/goTab';
import { Posted } from '../pay/Posted';
import type { Vertical } from '../records';

/** General goods and furniture are paid for on one route: the home that is open below tells them apart. */
function homeOf(vertical: Vertical | undefined, open: { name: RouteName }[]): RouteName {
  if (!vertical || vertical === 'Property') return 'PropertyDashboard';
  if (vertical === 'Motors') return 'Motors';
  const below = open.findLast(({ name }) => name === 'FilterClassified' || name === 'FilterFurniture');
  return below?.name ?? (vertical === 'classified' ? 'FilterClassified' : 'FilterFurniture');
}

/** After an ad was posted with a package that costs nothing. */
export default function ConfirmAds({ route, navigation }: ScreenProps<'ConfirmAds'>) {
  const goHome = () => goTab(navigation, homeOf(route.params?.item, navigation.getState().routes));
  return (
    <Posted
      title="Ad Posted Successfully!"
      message="Thank you for posting your ad. We will get back to you soon after approval."
      action="Go to Dashboard"
      onAction={goHome}
    />
  );
}
