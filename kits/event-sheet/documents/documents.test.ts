import { expect, test } from 'vitest';
import { Dictionary } from './dictionary.ts';
import { Table, textOf } from './table.ts';

test('a dictionary writes the same text that it has read, and refuses texts in another format', () => {
  const record = new Dictionary();
  const text = '{"c2dictionary":true,"data":{"times":3,"highscore":12,"name":"a"}}';
  expect(record.load(text)).toBe(true);
  expect(record.toText()).toBe(text);
  for (const other of ['', 'null', '{"data":{"times":9}}', '{"c2dictionary":true,"data":[1]}', '{"c2array":true}'])
    expect(record.load(other)).toBe(false);
  expect(record.get('times')).toBe(3);
});

test('a table keeps its format, adds a missing third dimension, and returns 0 outside its size', () => {
  const table = new Table();
  expect(table.load('{"c2array":true,"size":[2,2],"data":[[["Ashby"],[74]],[["Corrin"]]]}')).toBe(true);
  expect([table.at(0), table.at(0, 1), table.at(1, 1), table.at(2, 0), table.at(0, 0, 1)]).toEqual([
    'Ashby',
    74,
    0,
    0,
    0,
  ]);
  table.set(5, 1, 1);
  table.set(5, 9, 9);
  expect(table.toText()).toBe('{"c2array":true,"size":[2,2,1],"data":[[["Ashby"],[74]],[["Corrin"],[5]]]}');
  expect(table.load('{"c2dictionary":true,"data":{}}')).toBe(false);
  expect(table.at(1)).toBe('Corrin');
});

test('a text that is missing in one language comes from the first language', () => {
  const texts = new Table();
  texts.load('{"c2array":true,"size":[3,2],"data":[[["PLAY"],["SPIELEN"]],[["OK"],[""]],[[""],[""]]]}');
  expect([textOf(texts, 0, 1), textOf(texts, 1, 1), textOf(texts, 2, 1), textOf(texts, 7, 0)]).toEqual([
    'SPIELEN',
    'OK',
    '',
    '',
  ]);
});

test('a table sorts its rows by a column without mixing equal ones, and adds, removes and reverses rows', () => {
  const table = new Table(4, 2);
  [3, 1, 3, 2].forEach((points, x) => {
    table.set(x, x);
    table.set(points, x, 1);
  });
  const names = () => Array.from({ length: table.width }, (_, x) => table.at(x));
  table.sortRows(1);
  expect(names()).toEqual([1, 3, 0, 2]);
  table.reverse();
  table.removeRow(1);
  table.insertRow(9);
  table.insertRow(8, 0);
  expect(names()).toEqual([8, 2, 3, 1, 9]);
  expect([table.rowOf(2, 1), table.rowOf(7)]).toEqual([2, -1]);
  table.resize(2, 3);
  expect([table.at(1), table.at(1, 2), table.width]).toEqual([2, 0, 2]);
});
