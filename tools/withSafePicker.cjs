// An iPhone with iOS 27.1 ends an app whose photo picker asks whether something is a live photo. This app takes none, so
// its picker needn't ask: it does so last. From Expo 58 on the picker asks in another way.
const { readFileSync, rmSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const live = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const wanted = 'options.mediaTypes.contains(.livePhotos)';

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (c) => {
      const file = require.resolve('expo-image-picker/ios/MediaHandler.swift');
      const source = readFileSync(file, 'utf8');
      const mended = source.replace(`${live} && ${wanted}`, `${wanted} && ${live}`);
      if (!mended.includes(`${wanted} && ${live}`))
        throw new Error('expo-image-picker has changed: see whether it still needs tools/withSafePicker.cjs.');
      rmSync(file); // a new file: the old one may be a hard link
      writeFileSync(file, mended);
      return c;
    },
  ]);
