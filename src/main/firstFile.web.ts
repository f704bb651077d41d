// The way in comes with the app's first file, so that a newcomer's browser doesn't wait for a second one.
import '#/auth/entry/AuthScreen';
import '#/auth/intro/FirstScreen';
