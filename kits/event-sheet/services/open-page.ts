/** Opens a page outside the game, which gets no hold on it. An empty address opens nothing. */
export function openPage(address: string, name = '_blank'): void {
  if (address !== '') window.open(address, name, 'noopener,noreferrer');
}
