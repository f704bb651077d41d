// What a phone needs changed in the sources of installed packages, when its project is generated.
const { readFileSync, rmSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const live = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const wanted = 'options.mediaTypes.contains(.livePhotos)';
const exported = 'exportSession.outputURL = destinationUrl';
const retrieved = 'stripe.retrieveSetupIntentSynchronous(clientSecret)';
const appears = 'playerViewController.beginAppearanceTransition(self.window != nil, animated: true)';

const mends = [
  {
    // iOS 27.1 ends an app whose photo picker asks whether something is a live photo. This app takes none, so its picker
    // needn't ask: it does so last. From Expo 58 on the picker asks in another way.
    file: 'expo-image-picker/ios/MediaHandler.swift',
    from: `${live} && ${wanted}`,
    to: `${wanted} && ${live}`,
  },
  {
    // A video would tell where it was recorded.
    file: 'expo-image-picker/ios/VideoUtils.swift',
    from: exported,
    to: `${exported}\n    exportSession.metadataItemFilter = AVMetadataItemFilter.forSharing()`,
  },
  {
    // iOS 27 shows a video's buttons only once its player has appeared. From Expo 58 on it says so itself.
    file: 'expo-video/ios/VideoView.swift',
    from: appears,
    to: `${appears}\n    playerViewController.endAppearanceTransition()`,
  },
  {
    // A photo's look takes colours as they are, as on Android. Computed on linear light it would be far too harsh.
    file: 'react-native-svg/apple/Utils/RNSVGRenderUtils.mm',
    from: '[[CIContext alloc] init]',
    to: '[CIContext contextWithOptions:@{kCIContextWorkingColorSpace : [NSNull null]}]',
  },
  {
    // Without a network Android would end the app over a card that has just been saved.
    file: '@stripe/stripe-react-native/android/src/main/java/com/reactnativestripesdk/StripeSdkModule.kt',
    from: `= ${retrieved}`,
    to: `= runCatching { ${retrieved} }.getOrElse { return@launch promise.reject(it) }`,
  },
];

function mend({ file, from, to }) {
  const path = require.resolve(file);
  const source = readFileSync(path, 'utf8');
  if (source.includes(to)) return;
  if (!source.includes(from))
    throw new Error(`${file} has changed: see whether tools/withMendedPackages.cjs must mend it.`);
  rmSync(path); // a new file: the old one may be a hard link
  writeFileSync(path, source.replace(from, to));
}

function mendAll(project) {
  mends.forEach(mend);
  return project;
}

module.exports = (config) =>
  ['ios', 'android'].reduce((c, platform) => withDangerousMod(c, [platform, mendAll]), config);
