import { useEffect, useState } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** Says that something takes a while. What is there in a moment comes without it: a spinner that flashes looks slower. */
export function Spinner(props: ActivityIndicatorProps) {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, 300, true);
    return () => clearTimeout(timer);
  }, []);
  return <ActivityIndicator color={D.primary} {...props} animating={late} />;
}
