import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { HIDES, type Monster } from '../rules/monster.ts';
import { perspective } from '../rules/pitch.ts';
import { MonsterThing } from './monster-thing.ts';

/** The objects that show a monster of the match. */
interface Shown {
  thing: MonsterThing;
  shadow: Thing;
}

/** Shows all monsters of a match. */
export class Crowd {
  private readonly shown = new Map<Monster, Shown>();

  constructor(
    private readonly match: Match,
    private readonly enemies: Layer,
    private readonly shadows: Layer,
    private readonly appears: (monster: Monster) => void,
  ) {}

  of(monster: Monster): MonsterThing | undefined {
    return this.shown.get(monster)?.thing;
  }

  /** Updates the place of every monster, with its limbs, shadow and health bar. */
  alignEnemy(seconds: number): void {
    const { shown, match } = this;
    const { monsters } = match;
    for (let i = 0; i < monsters.length; i++) {
      const monster = monsters[i]!;
      const known = shown.get(monster) ?? this.add(monster);
      known.thing.show(monster, seconds);
      this.cast(known, monster);
    }
    if (shown.size === monsters.length) return;
    for (const [monster, { thing, shadow }] of shown) {
      if (monsters.includes(monster)) continue;
      thing.remove();
      shadow.remove();
      shown.delete(monster);
    }
  }

  private add(monster: Monster): Shown {
    const { x, y, enemyKind } = monster;
    const added = {
      thing: this.enemies.add(new MonsterThing(enemyKind, x, y)),
      shadow: this.shadows.picture('shadow', x, y, 0, 0),
    };
    this.shown.set(monster, added);
    this.appears(monster);
    return added;
  }

  private cast({ thing, shadow }: Shown, { x, y, height, enemyState, time }: Monster): void {
    const width = 84 * perspective(y) * (1 + height / 300);
    shadow.x = x + 4;
    shadow.y = y;
    shadow.width = width;
    shadow.height = width * 0.34;
    const hidden = enemyState === 'entering' && time < HIDES;
    shadow.opacity = hidden ? 0 : thing.opacity / (1 + height / 90);
  }
}
