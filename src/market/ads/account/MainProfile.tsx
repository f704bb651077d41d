import { useState } from 'react';
import { t } from '#/i18n/t';
import { AccountPage } from './AccountPage';

/** The account page as a mock-up: it calls no server, and nothing opens it. */
export default function MainProfile() {
  const [signedIn, setSignedIn] = useState(false);
  return (
    <AccountPage
      signedIn={signedIn}
      profile={signedIn ? { name: t('Sample Name') } : undefined}
      onSignIn={() => setSignedIn(true)}
      onLogout={() => setSignedIn(false)}
    />
  );
}
