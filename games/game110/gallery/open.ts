type Embed = (...given: unknown[]) => void;
const SCRIPT = 'js/gallery.js';

/**
 * Shows the kit's gallery instead of the game if the page's address contains `?pack=gallery`. Otherwise the gallery
 * isn't loaded. Returns whether the gallery is shown.
 */
export function openGallery(): boolean {
  if (!/[?&]pack=gallery(&|$)/.test(location.search)) return false;
  const page = window as unknown as { embedGame: Embed };
  page.embedGame = (...given) => {
    const script = document.createElement('script');
    script.src = SCRIPT;
    // The script replaces `embedGame` with the gallery's own function.
    script.onload = () => page.embedGame(...given);
    document.head.append(script);
  };
  return true;
}
