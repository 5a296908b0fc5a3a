/**
 * Fills the page around a game that keeps its shape: with the screen's own background, enlarged and darkened, so that
 * no bare colour shows. For games whose canvas doesn't cover the page.
 */
export function setPageBackdrop(address: string, page: HTMLElement = document.body): void {
  const shade = 'linear-gradient(rgba(12, 16, 52, .55), rgba(12, 16, 52, .55))';
  page.style.background = `${shade}, url("${encodeURI(address)}") center / cover no-repeat #0c1034`;
}
