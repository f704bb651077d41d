import { expoModule } from '../android/modules';

const fonts = [];

expoModule('ExpoFontLoader', { getLoadedFonts: () => fonts, loadAsync: async (name) => void fonts.push(name) });
