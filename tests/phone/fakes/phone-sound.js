import { controls, ios } from '../android/bridge';
import { expoModule } from '../android/modules';

if (!ios) {
  const module = expoModule('PhoneSound', { silenceOthers: (on) => on && controls.soundElsewhere() });
  /** The headphones are gone: what plays goes on through the loudspeaker. */
  controls.unplug = () => module.emit('headphonesGone');
}
