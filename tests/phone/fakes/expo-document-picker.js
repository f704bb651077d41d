import { expoModule } from '../android/modules';

expoModule('ExpoDocumentPicker', {
  getDocumentAsync: async () => ({ canceled: false, assets: [{ uri: 'file:///README.md', name: 'README.md' }] }),
});
