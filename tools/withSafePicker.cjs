// What the photo picker gets wrong on an iPhone.
const { readFileSync, rmSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const live = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const wanted = 'options.mediaTypes.contains(.livePhotos)';
const written = 'exportSession.outputURL = destinationUrl';

/** By file, what stands there and what has to. */
const mends = {
  // iOS 27.1 ends an app that asks whether something is a live photo. This app takes none, so its picker needn't ask: it
  // does so last. From Expo 58 on the picker asks in another way.
  'MediaHandler.swift': [`${live} && ${wanted}`, `${wanted} && ${live}`],
  // A video would tell where it was recorded.
  'VideoUtils.swift': [written, `${written}\n    exportSession.metadataItemFilter = AVMetadataItemFilter.forSharing()`],
};

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (c) => {
      for (const [name, [before, after]] of Object.entries(mends)) {
        const file = require.resolve(`expo-image-picker/ios/${name}`);
        const source = readFileSync(file, 'utf8');
        if (source.includes(after)) continue;
        if (!source.includes(before))
          throw new Error(
            `${name} of expo-image-picker has changed: see whether it still needs tools/withSafePicker.cjs.`,
          );
        rmSync(file); // a new file: the old one may be a hard link
        writeFileSync(file, source.replace(before, after));
      }
      return c;
    },
  ]);
