import { Studio } from '../../kits/canvas-studio/studio.ts';
import { browserWorld } from '../../kits/canvas-studio/world.ts';
import { config } from './config.ts';
import { start } from './start.ts';

start(new Studio(config, browserWorld()));
