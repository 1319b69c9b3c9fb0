/** Scripts that go into the app's own web pages are bundled as texts; all else as usual. */
const usual = require('@expo/metro-config/babel-transformer');

const isPageScript = filename => /echarts[\\/]dist[\\/]echarts\.min\.js$/.test(filename);

const asText = src =>
  // No text may end the page's script. Without the mark each character would be copied as a member.
  `exports.__esModule = true; exports.text = ${JSON.stringify(src.replace(/<\/script/gi, '<\\/script'))};`;

module.exports = {
  ...usual,
  transform: file => usual.transform(isPageScript(file.filename) ? { ...file, src: asText(file.src) } : file),
};
