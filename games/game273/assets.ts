import type { Project } from '../../kits/event-sheet/project.ts';
import { loadTogether } from '../../kits/event-sheet/services/loading.ts';
import { loadEffects, loadLoops, type SoundTable } from '../../kits/event-sheet/services/sound-files.ts';
import balls from './assets/tables/balls.json';
import light from './assets/tables/light.json';
import menu from './assets/tables/menu.json';
import play from './assets/tables/play.json';
import sfachievement from './assets/tables/sfachievement.json';
import sfhighscore from './assets/tables/sfhighscore.json';
import sfscore from './assets/tables/sfscore.json';
import shop from './assets/tables/shop.json';
import soundTable from './assets/tables/sounds.json';

const SOUNDS = soundTable as unknown as SoundTable;

/** Loads the pictures; the sounds set in when they are there. */
export async function loadAll({ pictures, sounds }: Project): Promise<void> {
  const heard = [...loadEffects(sounds, SOUNDS), ...loadLoops(sounds, SOUNDS)];
  void loadTogether(heard);
  await loadTogether([
    pictures.loadPicture('bg', 'images/bg.jpg'),
    pictures.loadPicture('nightsky', 'images/nightsky.png'),
    pictures.loadSheet('images/menu.png', menu),
    pictures.loadSheet('images/play.png', play),
    pictures.loadSheet('images/light.png', light),
    pictures.loadSheet('images/balls.webp', balls),
    pictures.loadSheet('images/shop.webp', shop),
    pictures.loadFont('sfscore', 'images/sfscore.png', sfscore),
    pictures.loadFont('sfhighscore', 'images/sfhighscore.png', sfhighscore),
    pictures.loadFont('sfachievement', 'images/sfachievement.png', sfachievement),
  ]);
}
