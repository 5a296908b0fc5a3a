import { shootOutSounds } from '../../../art/cups/sounds.ts';
import { beach } from '../../../art/sound/index.ts';

export default shootOutSounds(beach);
