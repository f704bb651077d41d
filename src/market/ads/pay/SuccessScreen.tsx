import type { ScreenProps } from '#/core/navigation/route';
import { Posted } from './Posted';

export default function SuccessScreen({ navigation }: ScreenProps<'SuccessScreen'>) {
  return (
    <Posted
      title="Post Added Successfully"
      message="Your ad has been posted and is now live."
      action="Go to Home"
      icon="home"
      onAction={() => navigation.popTo('HomeScreen')}
    />
  );
}
