import { label } from '../../../../art/ui/index.ts';
import { SIGNS } from '../../picture-list.ts';
import { type Drawn, sheet } from '../parts/files.ts';

export default [
  sheet('font6', SIGNS.length, (paper, frame, { w, h }) => {
    label(paper, SIGNS[frame]!, w / 2, h / 2 - 1, { size: 67 });
  }),
] satisfies Drawn[];
