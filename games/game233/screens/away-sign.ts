import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Marker } from '../online/marker.ts';
import type { Table } from '../online/table.ts';
import { SPOTS } from '../rules/pitch.ts';
import { writeMessage } from './stage.ts';

/**
 * Shows a message above the pieces of a player whose connection is interrupted. It disappears when the match is over.
 */
export function awaySign(layer: Layer, table: Table, markers: readonly Marker[], isOver: () => boolean): void {
  const sign = writeMessage(layer, SPOTS[2].y - 74, '', 24);
  sign.follows(() => {
    const away = isOver() ? undefined : table.away;
    const marker = markers.find(({ peerId }) => peerId === away?.number);
    sign.text = marker ? (marker.peerId === table.me ? 'Connecting ...' : `Waiting for ${marker.alias} ...`) : '';
    if (marker) sign.x = marker.team === 1 ? SPOTS[2].x : SPOTS[3].x;
  });
}
