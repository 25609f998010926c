module.exports = () => globalThis.stopLocalServices();
