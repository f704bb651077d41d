import type { ScreenProps } from '#/core/navigation/route';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';

export default function JobCategoryall({ route, navigation }: ScreenProps<'JobCategoryall'>) {
  return (
    <ScrollScreen title="Back">
      {route.params.data.map(({ _id, slug, title }) => (
        <NavRow key={_id} title={title} onPress={() => navigation.navigate('JobCategoryScreen', { slug })} />
      ))}
    </ScrollScreen>
  );
}
