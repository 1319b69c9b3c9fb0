/** Packages whose index runs all that they hold, 260 functions or 70 shapes: the file of each thing, and its name there. */
const filesOf = {
  'date-fns': name => [`date-fns/${name}`, name],
  'react-native-svg': name => [`react-native-svg/src/elements/${name}`, 'default'],
};

/** `import { format } from 'date-fns'` runs that function's file alone. */
const importByFile = ({ types }) => ({
  visitor: {
    ImportDeclaration(path, { filename }) {
      const { source, specifiers, importKind } = path.node;
      const fileOf = filesOf[source.value];
      if (!fileOf || importKind === 'type' || filename.includes('node_modules')) return;
      const imports = specifiers.map(({ local, imported }) => {
        const [file, name] = fileOf(imported.name);
        return types.importDeclaration(
          [types.importSpecifier(local, types.identifier(name))],
          types.stringLiteral(file),
        );
      });
      path.replaceWithMultiple(imports);
    },
  },
});

module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [importByFile] };
};
