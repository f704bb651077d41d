import type { ScreenProps } from '#/core/navigation/route';
import { Screen } from '#/ui/Screen';

const TITLES = { HelpCenter: 'HelpCenter', OpenBussiness: 'Open Bussiness', MyReviews: 'MyReviews' };

/** Pages of the account that have nothing but their name. */
export default function TitleOnly({ route }: ScreenProps<keyof typeof TITLES>) {
  return <Screen title={TITLES[route.name]} />;
}
