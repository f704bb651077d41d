// An incoming call rings with its own sound and shows over the lock screen.
const { copyFileSync, mkdirSync } = require('node:fs');
const { basename, join } = require('node:path');
const {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withDangerousMod,
  withXcodeProject,
} = require('expo/config-plugins');

module.exports = (config, { sound }) => {
  config = withAndroidManifest(config, (c) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(c.modResults);
    Object.assign(activity.$, { 'android:showWhenLocked': 'true', 'android:turnScreenOn': 'true' });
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
    copyFileSync(join(projectRoot, sound), join(platformProjectRoot, projectName, basename(sound)));
    c.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${basename(sound)}`,
      groupName: projectName,
      project: c.modResults,
      isBuildFile: true,
    });
    return c;
  });
};
