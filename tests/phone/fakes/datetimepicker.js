import { record } from '../android/bridge';
import { nativeModule } from '../android/modules';

// The user confirms the day or the time that the dialog opens with.
for (const name of ['RNCDatePicker', 'RNCTimePicker', 'RNCMaterialDatePicker', 'RNCMaterialTimePicker']) {
  nativeModule(name, {
    async open(options) {
      record('openPicker', options);
      return { action: 'dateSetAction', timestamp: options.value, utcOffset: 0 };
    },
    dismiss: async () => true,
  });
}
