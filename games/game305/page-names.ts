import { publish, publishParts } from '../../platform/page-names.ts';
import { visit } from './globals.ts';
import { CGame } from './screens/CGame.ts';

/** Members that scripts of the page can use on the game screen, grouped by the object that owns them. */
const PARTS = {
  match: [
    ...['_bStartGame', '_bTurn', '_bLaunched', '_bLastShotScored', '_bLastShotPerfect', '_bScoreBonusActive'],
    ...['_bNewBestScore', '_iScore', '_iPlayerLives', '_iBonus', '_iBallLimit', '_oBallStartPosition', '_oStarBonus'],
    ...['moveBall', 'checkCollisionWithWalls', 'checkCollisionWithBonus', 'onScore', 'addScore', 'resetTurn'],
    ...['setNextTurn', 'checkForBoardMovement', 'setNextStartPosition', 'initNewStarBonus', 'subtractPlayerLives'],
  ],
  flight: [
    ...['_bBallFalling', '_bBallTouchingHood', '_bScored', '_bBasketTopScored', '_bBasketBottomScored', '_vGravity'],
    ...['checkIfBallIsInBasket', 'checkCollisionWithHoop', 'checkForBoardRingEdgeCollision'],
    'checkIfBallIsCollidingOnHoopSides',
  ],
  swipe: ['_bPressMove', '_oClickPoint', '_oReleasePoint'],
  _oHoop: ['moveHoop', 'updateBoardHoopPosition', 'setNetInFront', 'resetNetZIndex'],
};

/** Lets scripts of the page read, change and call these members on the game screen itself. */
export function publishGameScreen(): void {
  publishParts(CGame.prototype, PARTS);
  publish(visit, { _iTotalScore: 's_iTotalScore' }, CGame.prototype);
}
