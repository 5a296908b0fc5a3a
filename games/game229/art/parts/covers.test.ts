import { expect, test } from 'vitest';
import { COVERS as DRAWN } from '../../../../art/world/props/archery/face.ts';
import { COVERS } from '../../rules/shot.ts';

test('the score and the picture use the same covers of a target face', () => {
  expect(Object.values(COVERS)).toEqual(DRAWN);
});
