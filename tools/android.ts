import { spawnSync } from 'node:child_process';
// Metro needs the dictionaries.
import './phrases';

if (!process.env.ANDROID_HOME) {
  console.log('Install the Android SDK (platform 36, build-tools 36.0.0, NDK 27.1) and JDK 17, and set ANDROID_HOME.');
  process.exit(1);
}

/** Expo says itself what went wrong. */
function expo(...args: string[]) {
  if (spawnSync('npx', ['expo', ...args], { stdio: 'inherit' }).status !== 0) process.exit(1);
}

// From scratch it would build for many minutes each time, and ask first wherever a file is changed.
expo('prebuild', '--platform', 'android', '--no-install', '--no-clean');
expo('run:android', ...process.argv.slice(2));
