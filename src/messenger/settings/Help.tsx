import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';

export default function Help() {
  return (
    <ScrollScreen>
      <NavRow icon="help-circle-outline" title="Help Center" />
      <NavRow icon="document-text-outline" title="Terms and Privacy Policy" />
      <NavRow icon="flag-outline" title="Channel Reports" />
      <NavRow icon="information-circle-outline" title="App Info" />
    </ScrollScreen>
  );
}
