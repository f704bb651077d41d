import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { UAE } from '#/ui/form/country';
import { ProfileForm } from './ProfileForm';

/** The form alone: it saves nothing. */
export default function Profile({ route }: ScreenProps<'Profile'>) {
  const [fields, setFields] = useState(route.params?.userinfo ?? {});
  const [country, setCountry] = useState(UAE);
  return (
    <ProfileForm
      fields={fields}
      change={(changed) => setFields({ ...fields, ...changed })}
      country={country}
      setCountry={setCountry}
    />
  );
}
