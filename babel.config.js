/** `import { format } from 'date-fns'` loads that function's file alone: the package's index would run all of its 260. */
const dateFunctionsByFile = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      const { source, specifiers, importKind } = path.node;
      if (source.value !== 'date-fns' || importKind === 'type') return;
      path.replaceWithMultiple(
        specifiers.map(specifier =>
          types.importDeclaration([specifier], types.stringLiteral(`date-fns/${specifier.imported.name}`)),
        ),
      );
    },
  },
});

module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [dateFunctionsByFile] };
};
