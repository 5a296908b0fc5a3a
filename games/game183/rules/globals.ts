/** State that all screens share. The page can read and set all of it by these names, and the rules follow. */
export const newGlobals = () => ({
  /** The prefix of every stored key. */
  GAME_NAME: 'Corvastone',
  DESCRIPTION: 'I love this game, I scored the most points:',
  /** The game's address and a picture, for sharing results. Without an address there are no buttons for sharing. */
  REDIRECT_URL: '',
  IMAGE: '',
  /** Addresses of the services on which players share results. The text is added at the end. */
  FACEBOOK_URL: '',
  TWITTER_URL: '',
  GOOGLE_PLUS_URL: '',
  /** Address of a page with the studio's other games. */
  MORE_GAMES_URL: '',

  /** "Single_Player", against the clock, or "Two_Players". */
  Game_Type: 'Single_Player',
  /** The name of the second side. */
  Type_Of_Rival: 'Player_2',
  /** The side whose turn it is: "Player_1" or the rival's name. */
  Current_Player: 'Player_1',
  /** "Play", "Show_Pause", "Hide_Pause", "Game_Over" or "Game_Completed". */
  Game_Status: 'Play',
  Score: 0,
  /** Object balls that have been potted. */
  Total_Balls: 0,
  Player_1_Balls: 0,
  Player_2_Balls: 0,
  Player_1_Fouls: 0,
  Player_2_Fouls: 0,
  /** Whether the current side has potted one of its own balls, and whether it has potted a ball that isn't its own. */
  Player_Scored_Ball: 0,
  Player_Hited_Opponents_Ball: 0,
  /** Time left on the clock. */
  Minutes: 0,
  Seconds: 0,

  Top_Score: 0,
  /** For each channel: its volume in decibels, whether it is on, and the position of its slider from 0 to 1. */
  Sound: 0,
  Sound_Status: 1,
  Sound_Volume: 1,
  Music: 0,
  Music_Status: 1,
  Music_Volume: 1,
  Audio_Line_Width: 890,
  Fullscreen: 0,

  /** Width of the window relative to the screen's own width, and the gap between buttons that results from it. */
  Size_Difference: 0,
  Current_Distance: 0,
  DISTANCE_BETWEEN_OBJECTS: 15,
});

export type Globals = ReturnType<typeof newGlobals>;
