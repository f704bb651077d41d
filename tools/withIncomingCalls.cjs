// An incoming call rings with its own sound and shows over the lock screen.
const { Buffer } = require('node:buffer');
const { copyFileSync, mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { basename, join } = require('node:path');
const {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withDangerousMod,
  withXcodeProject,
} = require('expo/config-plugins');

/** An iPhone plays a notification's sound once, and takes none of 30 seconds. */
const LONGEST = 29;

/** The same sound again and again, as long as an iPhone plays one. */
function repeated(file) {
  const wav = readFileSync(file);
  const at = wav.indexOf('data') + 8;
  const sound = wav.subarray(at, at + wav.readUInt32LE(at - 4));
  const bytesPerSecond = wav.readUInt32LE(28);
  const times = Math.floor((LONGEST * bytesPerSecond) / sound.length);
  const header = Buffer.from(wav.subarray(0, at));
  header.writeUInt32LE(sound.length * times, at - 4);
  header.writeUInt32LE(at - 8 + sound.length * times, 4);
  return Buffer.concat([header, ...Array(times).fill(sound)]);
}

module.exports = (config, { sound }) => {
  config = withAndroidManifest(config, (c) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(c.modResults);
    Object.assign(activity.$, { 'android:showWhenLocked': 'true', 'android:turnScreenOn': 'true' });
    // The library leaves it open to other apps, which could then answer a call. The rest of it is joined from there.
    const name = 'app.notifee.core.NotificationReceiverActivity';
    const closed = { 'android:name': name, 'android:exported': 'false', 'tools:replace': 'android:exported' };
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(c.modResults);
    // The project may have been generated before.
    application.activity = [...application.activity.filter(({ $ }) => $['android:name'] !== name), { $: closed }];
    AndroidConfig.Manifest.ensureToolsAvailable(c.modResults);
    return c;
  });
  config = withDangerousMod(config, [
    'android',
    (c) => {
      const raw = join(c.modRequest.platformProjectRoot, 'app/src/main/res/raw');
      mkdirSync(raw, { recursive: true });
      copyFileSync(join(c.modRequest.projectRoot, sound), join(raw, basename(sound)));
      return c;
    },
  ]);
  return withXcodeProject(config, (c) => {
    const { projectRoot, platformProjectRoot, projectName } = c.modRequest;
    writeFileSync(join(platformProjectRoot, projectName, basename(sound)), repeated(join(projectRoot, sound)));
    c.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${basename(sound)}`,
      groupName: projectName,
      project: c.modResults,
      isBuildFile: true,
    });
    return c;
  });
};
