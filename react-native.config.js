const { readSettings } = require('./scripts/build-settings');
const { packagesLeftOut } = require('./scripts/phone-services');

/** A phone project holds no package of an outside service that its build doesn't use. */
module.exports = { dependencies: packagesLeftOut(readSettings()) };
