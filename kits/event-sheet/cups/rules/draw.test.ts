/*
 * Checks the draw and its headline with a random source that returns 0. Each pick then takes the
 * first team left, so team numbers equal rows, and a list of strengths reads directly as pairs,
 * home side first. The tests look at what the draw leaves in `draw` and `state`.
 */
import { expect, test } from 'vitest';
import { drawHeadline, drawPairs, newDraw } from './draw.ts';
import { newCupState } from './state.ts';

/** Draws teams with these strengths, in this order. `myTeamID` can be one of them, or none. */
function drawn(strengths: readonly number[], myTeamID: number) {
  const state = newCupState();
  // No row here has the number 77, so finding it afterwards shows that the draw set no opponent.
  Object.assign(state, { myTeamID, myOpponentId: 77 });
  state.winnersArray.resize(strengths.length);
  // Five columns are needed because the draw writes sums and leads into columns 3 and 4.
  state.competitionArray.resize(strengths.length, 5);
  strengths.forEach((strength, team) => {
    state.winnersArray.set(team, team);
    state.teamsArray.set(strength, team, 1);
    state.teamsArray.set(`TEAM${team}`, team, 4);
  });
  const cup = { state, draw: newDraw(), random: () => 0 };
  drawPairs(cup);
  return cup;
}

// In the last case the pairs add up to 102, 120 and 155, so the derby starts at row 4, while row 3
// has the largest lead, 90 - 30 = 60.
test.each([
  ['of two equal favourites, the later one', [60, 40, 50, 70], [3, 2], 2],
  ['of two equal teams, the one that was drawn first', [50, 50], [0, 1], 0],
  ['of two equal derbies, the first one', [90, 10, 50, 50], [0, 1], 0],
  ['a favourite that plays away', [50, 52, 30, 90, 80, 75], [3, 2], 4],
])('the draw finds the favourite and the derby: %s', (_, strengths, favourite, derby) => {
  const { draw } = drawn(strengths, -1);
  expect([draw.biggestFavoriteID, draw.biggestOutsiderID]).toEqual(favourite);
  expect(draw.derbyID).toBe(derby);
});

test.each([
  ['at home', 2, ['yes', 1, 3]],
  ['away', 3, ['yes', 0, 2]],
  ['out', 9, ['no', 0, 77]],
])('the draw finds out that the player’s team is %s', (_, mine, expected) => {
  const { draw, state } = drawn([50, 50, 50, 50], mine);
  expect([draw.areWeStillIn, draw.areWeHosts, state.myOpponentId]).toEqual(expected);
  // The draw takes each team out of the hat, and an empty hat makes another call return at once.
  expect(state.winnersArray.width).toBe(0);
});

test('a headline gets the names of the favourite, the outsider, a person and both sides of the derby', () => {
  // Team 1 leads by 90 - 20 = 70, and the second pair has the higher sum, 130 against 110.
  const cup = drawn([20, 90, 60, 70], -1);
  cup.state.headlinesArray.resize(1);
  cup.state.surnamesArray.resize(1);
  cup.state.headlinesArray.set('*, # AND # MEET $: % AGAINST QQ', 0);
  cup.state.surnamesArray.set('BO BELL', 0);
  expect(drawHeadline(cup)).toBe('TEAM1, TEAM0 AND TEAM0 MEET BO BELL: TEAM2 AGAINST TEAM3');
  expect([cup.draw.biggestFavoriteID, cup.draw.biggestOutsiderID]).toEqual([1, 0]);
});
