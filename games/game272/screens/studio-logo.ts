import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { whenSet } from '../../../kits/event-sheet/cups/parts/outside.ts';
import { openPage } from '../../../kits/event-sheet/services/open-page.ts';

/** Shows the studio's logo, which opens its page. It appears as soon as the address is known. */
export function studioLogo(screen: CupScreen): void {
  const address = () => screen.cup.state.MARROWFIELD;
  const layer = screen.layer('studio');
  whenSet(screen, address, () => {
    const place = { picture: 'studiologo', edges: ['bottom'] } as const;
    const logo = screen.button(500, [layer, 400, 412], place, () => openPage(address()));
    Object.assign(logo, { width: 200, height: 60.8 });
  });
}
