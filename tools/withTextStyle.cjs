// Where Android sets a text otherwise than React Native and the other platforms do.
const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

module.exports = (config) =>
  withAndroidStyles(config, (c) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    const set = (parent, name, value) => assignStylesValue(c.modResults, { add: true, parent, name, value });
    // React Native adds up how far each letter moves the next one. From Android 15 on a line must also hold what hangs over:
    // an Arabic label would lose its last word.
    set(getAppThemeGroup(), 'android:useBoundsForWidth', 'false');
    // Where the app is laid out from right to left a line without letters would run so, too: "050 123 4567" would read
    // "4567 123 050". Fields are left alone, as an empty one would begin on the left.
    set({ name: 'AppText', parent: 'android:Widget.TextView' }, 'android:textDirection', 'firstStrongLtr');
    set(getAppThemeGroup(), 'android:textViewStyle', '@style/AppText');
    return c;
  });
