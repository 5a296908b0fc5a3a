/** Opens another page, which gets no access to the game's window. An empty address opens nothing. */
export function openPage(address: string, name = '_blank'): void {
  if (address !== '') window.open(address, name, 'noopener,noreferrer');
}
