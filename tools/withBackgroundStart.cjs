// For a push, a pressed "Decline" or the outbox an iPhone starts the app without a scene, and Expo runs none of its code
// before there is one. This does. A scene that comes later draws with the code that runs already.
const { withAppDelegate } = require('expo/config-plugins');

const launched = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n';
const start = `    let time = application.beginBackgroundTask(expirationHandler: nil)
    Task {
      // By then there is a scene if the user has opened the app.
      try? await Task.sleep(for: .seconds(1))
      if application.connectedScenes.isEmpty {
        factory.rootViewFactory.initializeReactHost(
          launchOptions: nil,
          bundleConfiguration: factory.bundleConfiguration,
          devMenuConfiguration: factory.devMenuConfiguration ?? RCTDevMenuConfiguration())
        // For the code to start, and to tell the server what was pressed.
        try? await Task.sleep(for: .seconds(15))
      }
      application.endBackgroundTask(time)
    }

`;

module.exports = (config) =>
  withAppDelegate(config, (c) => {
    const { contents } = c.modResults;
    if (!contents.includes(launched)) throw new Error('Expo starts in another way: see tools/withBackgroundStart.cjs.');
    // The project may have been generated before.
    if (!contents.includes(start)) c.modResults.contents = contents.replace(launched, start + launched);
    return c;
  });
