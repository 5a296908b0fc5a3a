import { shootOutSounds } from '../../../art/cups/sounds.ts';
import { samba } from '../../../art/sound/index.ts';

export default shootOutSounds(samba);
