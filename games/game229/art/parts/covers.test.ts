import { expect, test } from 'vitest';
import { COVERS as DRAWN } from '../../../../art/world/props/archery/face.ts';
import { COVERS } from '../../rules/shot.ts';

test('what covers a face in the picture covers it in the score', () => {
  expect(Object.values(COVERS)).toEqual(DRAWN);
});
