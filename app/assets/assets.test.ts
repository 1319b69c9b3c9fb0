import { existsSync, readFileSync, readdirSync } from 'fs';
import path from 'path';

const tables = readdirSync(__dirname).filter(file => file.endsWith('.ts') && !file.includes('.test.'));
const filesNamedIn = (table: string) =>
  [...readFileSync(path.join(__dirname, table), 'utf8').matchAll(/require\('(.+?)'\)/g)].map(
    match => match[1],
  );

test('every file that a table names exists', () => {
  const named = tables.flatMap(filesNamedIn);

  expect(named.length).toBeGreaterThan(100);
  expect(named.filter(file => !existsSync(path.join(__dirname, file)))).toEqual([]);
});
