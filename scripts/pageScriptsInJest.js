const { sourceOf } = require('./pageScripts');

module.exports = { process: (src, filename) => ({ code: sourceOf({ filename, src }) }) };
