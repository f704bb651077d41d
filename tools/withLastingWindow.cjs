// Android makes an app's window anew for many a change of the phone, and hands it what once started the app.
const { AndroidConfig, CodeGenerator, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/**
 * What an open window goes through as well. "Display size" isn't among it: there React Native and its libraries would keep
 * to the old size of a point.
 */
const LASTS_THROUGH = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection', 'navigation'];

const onCreate = `\
    // What once started the app has long been opened.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      setIntent(Intent(Intent.ACTION_MAIN))
    }`;

const onNewIntent = `\
  // React Native drops what comes before the app's code runs, which asks for this one then.
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

module.exports = (config) => {
  config = withAndroidManifest(config, (c) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(c.modResults);
    const changes = new Set([...$['android:configChanges'].split('|'), ...LASTS_THROUGH]);
    $['android:configChanges'] = [...changes].join('|');
    return c;
  });
  return withMainActivity(config, (c) => {
    const add = (tag, newSrc, anchor, offset) => {
      const code = { src: c.modResults.contents, tag, newSrc, anchor, offset, comment: '//' };
      c.modResults.contents = CodeGenerator.mergeContents(code).contents;
    };
    c.modResults.contents = AndroidConfig.CodeMod.addImports(c.modResults.contents, ['android.content.Intent'], false);
    add('old-intent', onCreate, /super\.onCreate/, 0);
    add('new-intent', onNewIntent, /^class MainActivity/, 1);
    return c;
  });
};
