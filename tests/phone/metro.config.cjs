const config = require('../../metro.config');

// There is no second thread in the tests: worklets take their plain JavaScript form.
config.resolver.resolveRequest = (context, name, platform) => {
  const plain = context.originModulePath.includes('/react-native-worklets/');
  return context.resolveRequest(plain ? { ...context, preferNativePlatform: false } : context, name, platform);
};

module.exports = config;
