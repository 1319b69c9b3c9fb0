/**
 * Scripts of the app's own web pages are bundled as texts: the chart library, and each `*.page.ts`, which types and lint
 * read as any other file. Its `export declare const text: string` is that text. All else is bundled as usual.
 */
const usual = require('@expo/metro-config/babel-transformer');

const isLibrary = filename => /echarts[\\/]dist[\\/]echarts\.min\.js$/.test(filename);
const isPageScript = filename => /\.page\.ts$/.test(filename);

/** Without types, and in words that older web views know, too. A page's script exports nothing. */
function compiled(src) {
  const { ModuleKind, ScriptTarget, transpileModule } = require('typescript');
  const compilerOptions = { module: ModuleKind.ESNext, target: ScriptTarget.ES2019, removeComments: true };
  return transpileModule(src, { compilerOptions }).outputText.replace(/^export \{\};$/m, '');
}

const asText = src =>
  // No text may end the page's script. Without the mark each character would be copied as a member.
  `exports.__esModule = true; exports.text = ${JSON.stringify(src.replace(/<\/script/gi, '<\\/script'))};`;

function sourceOf({ filename, src }) {
  if (isPageScript(filename)) return asText(compiled(src));
  return isLibrary(filename) ? asText(src) : src;
}

module.exports = { ...usual, sourceOf, transform: file => usual.transform({ ...file, src: sourceOf(file) }) };
