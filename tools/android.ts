import { execFileSync } from 'node:child_process';
// Metro needs the dictionaries.
import './phrases';

if (!process.env.ANDROID_HOME) {
  console.log('Install the Android SDK (platform 36, build-tools 36.0.0, NDK 27.1) and a JDK, and set ANDROID_HOME.');
  process.exit(1);
}

const expo = (...args: string[]) => execFileSync('npx', ['expo', ...args], { stdio: 'inherit' });
expo('prebuild', '--platform', 'android', '--no-install');
expo('run:android', ...process.argv.slice(2));
