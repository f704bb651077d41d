import { Screen } from '#/ui/Screen';
import { ResultList } from './ResultList';
import { fetchViewed } from './savedApi';

export default function KeeplookingPropertyMore() {
  return (
    <Screen>
      <ResultList name={['viewed']} load={fetchViewed} emptyIcon="time-outline" />
    </Screen>
  );
}
