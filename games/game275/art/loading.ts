import { loadingPictures } from '../../../art/loading-pictures.ts';
import { emblem } from './parts/emblem.ts';

export default loadingPictures('#3f9a44', emblem);
