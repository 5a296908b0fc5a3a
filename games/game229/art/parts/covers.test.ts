import { expect, test } from 'vitest';
import { COVERS as DRAWN } from '../../../../art/world/props/archery/face.ts';
import { COVERS } from '../../rules/shot.ts';

test('the score uses the same covers of a target face as the picture', () => {
  expect(Object.values(COVERS)).toEqual(DRAWN);
});
