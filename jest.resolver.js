const resolve = require('react-native-worklets/jest/resolver');

// The phone builds of Firebase are ES modules, which Jest doesn't run; only the one for signing in isn't.
const firebaseConditions = request =>
  request === '@firebase/auth' ? ['react-native', 'require'] : ['browser', 'require', 'default'];

module.exports = (request, options) =>
  /^@?firebase\//.test(request)
    ? resolve(request, { ...options, conditions: firebaseConditions(request) })
    : resolve(request, options);
