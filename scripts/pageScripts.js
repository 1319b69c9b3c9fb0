/**
 * Bundles scripts of the app's own web pages as texts: the chart library, and each `*.page.ts`, whose `export declare
 * const text: string` becomes that text. All other files are bundled as usual.
 */
const usual = require('@expo/metro-config/babel-transformer');

const isLibrary = filename => /echarts[\\/]dist[\\/]echarts\.min\.js$/.test(filename);
const isPageScript = filename => /\.page\.ts$/.test(filename);

/** Removes types, and translates to older JavaScript for old web views. */
function compiled(src) {
  const { ModuleKind, ScriptTarget, transpileModule } = require('typescript');
  const compilerOptions = { module: ModuleKind.ESNext, target: ScriptTarget.ES2019, removeComments: true };
  return transpileModule(src, { compilerOptions }).outputText.replace(/^export \{\};$/m, '');
}

const asText = src =>
  // Escapes `</script`, which would end the page's script. Without `__esModule`, each character would be copied as a
  // member.
  `exports.__esModule = true; exports.text = ${JSON.stringify(src.replace(/<\/script/gi, '<\\/script'))};`;

function sourceOf({ filename, src }) {
  if (isPageScript(filename)) return asText(compiled(src));
  return isLibrary(filename) ? asText(src) : src;
}

module.exports = { ...usual, sourceOf, transform: file => usual.transform({ ...file, src: sourceOf(file) }) };
