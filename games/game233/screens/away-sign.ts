import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Marker } from '../online/marker.ts';
import type { Table } from '../online/table.ts';
import { SPOTS } from '../rules/pitch.ts';
import { write } from './stage.ts';

/** A word over the pieces of whoever doesn't answer. */
export function awaySign(layer: Layer, table: Table, markers: readonly Marker[]): void {
  const sign = write(layer, 'awayText', 0, SPOTS[2].y - 80, { points: 22, tint: 0xffffff, width: 360 });
  sign.does({
    follow() {
      const { away } = table;
      const marker = markers.find(({ peerId }) => peerId === away?.number);
      sign.visible = marker !== undefined;
      if (!marker) return;
      sign.text = marker.peerId === table.me ? 'Connecting ...' : `Waiting for ${marker.alias} ...`;
      sign.x = marker.team === 1 ? SPOTS[0].x : SPOTS[4].x;
    },
  });
}
