import type { Texture } from 'three';
import { HallTextures } from './hall-textures.ts';

/** The textures of the hall, and the object that loads their pictures. */
export function hallLooks() {
  const hall = new HallTextures('hall');
  const looks = {
    boards: hall.add('boards', '#F2B264'),
    approach: hall.add('approach', '#D98A48', true),
    endWall: hall.add('end-wall', '#8A4AA0'),
    mirroredWall: hall.add('mirrored-wall', '#5A3A80'),
    room: hall.add('room', '#000000'),
  } satisfies Record<string, Texture>;
  return { hall, looks };
}
