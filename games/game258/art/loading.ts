import { loadingPictures } from '../../../art/loading-pictures.ts';
import { emblem } from './parts/emblem.ts';

export default loadingPictures('#38a648', emblem);
