/** CSS of a spinner in the middle of the page, shown while the selector `where` matches an element. */
export const waitingRing = (where: string): string => `${where}::before { content: ''; position: absolute; left: 50%;
  top: 50%; width: 44px; height: 44px; margin: -27px; border: 5px solid #ffffff2e; border-top-color: #ffb422;
  border-radius: 50%; animation: turn 0.9s linear infinite; }
@keyframes turn { to { transform: rotate(1turn); } }`;
