// Expo builds an app that names its web host only with a certificate, even for a simulator.
module.exports = (config) => {
  if (!config.ios.appleTeamId) delete config.ios.associatedDomains;
  return config;
};
