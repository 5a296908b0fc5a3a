type Embed = (...given: unknown[]) => void;
const SCRIPT = 'js/gallery.js';

/**
 * Shows the kit's gallery in place of the game, where the page's address asks for it by `?pack=gallery`; else it isn't
 * even loaded. Says whether it does.
 */
export function openGallery(): boolean {
  if (!/[?&]pack=gallery(&|$)/.test(location.search)) return false;
  const page = window as unknown as { embedGame: Embed };
  page.embedGame = (...given) => {
    const script = document.createElement('script');
    script.src = SCRIPT;
    // It puts its own start in this one's place.
    script.onload = () => page.embedGame(...given);
    document.head.append(script);
  };
  return true;
}
