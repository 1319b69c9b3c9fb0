import { existsSync, readFileSync, readdirSync } from 'fs';
import path from 'path';

const tables = readdirSync(__dirname).filter(file => file.endsWith('.ts') && !file.includes('.test.'));
const filesNamedIn = (table: string) =>
  [...readFileSync(path.join(__dirname, table), 'utf8').matchAll(/require\('(.+?)'\)/g)].map(
    match => match[1],
  );

test('every file that a table names exists, icons in three sizes', () => {
  const named = tables.flatMap(filesNamedIn);
  const sizes = (file: string) =>
    /icons\/|checksImage\//.test(file)
      ? [file, file.replace('.png', '@2x.png'), file.replace('.png', '@3x.png')]
      : [file];

  expect(named.length).toBeGreaterThan(100);
  expect(named.flatMap(sizes).filter(file => !existsSync(path.join(__dirname, file)))).toEqual([]);
});
