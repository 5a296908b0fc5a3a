import { renderBackground } from '../../../kits/canvas-studio/background.ts';
import type { DriftRacing } from '../world.ts';

export const renderMenuGround = ({ studio }: DriftRacing) =>
  renderBackground(studio.ctx, studio.assetLib.getImg('background'));
