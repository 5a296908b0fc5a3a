import { Studio } from '../../kits/canvas-studio/studio.ts';
import { browserWorld } from '../../kits/canvas-studio/world.ts';
import { config } from './config.ts';
import { start } from './open.ts';

// A host that comes late, when the page has already gone on without it, runs the bundle a second time.
if (!('extGameLoad' in window)) start(new Studio(config, browserWorld()));
