// A browser gets what several screens share as one file. The way in comes with the app's first file, so that a
// newcomer doesn't wait for the rest.
import '#/auth/entry/AuthScreen';
import '#/auth/intro/FirstScreen';
