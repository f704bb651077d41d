import type { ScreenProps } from '#/core/navigation/route';
import { filterQuery } from './queries';
import { ResultsScreen } from './ResultsScreen';

/** The homes that match a filter, whatever their purpose. */
export default function PropertyforRent({ route }: ScreenProps<'PropertyforRent'>) {
  return <ResultsScreen path="/apis/property/propertyfilter/live" query={filterQuery(route.params.filters)} />;
}
