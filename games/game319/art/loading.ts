import { loadingPictures } from '../../../art/loading-pictures.ts';
import { emblem } from './parts/emblem.ts';

export default loadingPictures('#2e7fd0', emblem);
