const { startServices } = require('./test-services');

module.exports = async function setUp({ maxWorkers }) {
  const { addresses, stop } = await startServices(maxWorkers);
  process.env.LOCAL_SERVICES = JSON.stringify(addresses);
  globalThis.stopLocalServices = stop;
};
