// What Android does to texts by itself, and React Native doesn't reckon with.
const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const items = {
  // Laid out from right to left it also turns round a line without letters: "050 123 4567" would read "4567 123 050". An
  // iPhone and a browser leave it as it is.
  'android:textDirection': 'firstStrongLtr',
};

module.exports = (config) =>
  withAndroidStyles(config, (c) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    const set = (parent, name, value) => assignStylesValue(c.modResults, { add: true, parent, name, value });
    for (const [name, value] of Object.entries(items))
      set({ name: 'AppText', parent: 'android:Widget.TextView' }, name, value);
    set(getAppThemeGroup(), 'android:textViewStyle', '@style/AppText');
    return c;
  });
