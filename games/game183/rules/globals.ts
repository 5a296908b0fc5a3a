/** What lives on from screen to screen. The page reads and sets all of it by these names, and the rules obey. */
export const newGlobals = () => ({
  /** The prefix of every stored key. */
  GAME_NAME: 'Corvastone',
  DESCRIPTION: 'I love this game, I scored the most points:',
  /** The game's own address in what is told to others, and a picture; without an address no button tells anything. */
  REDIRECT_URL: '',
  IMAGE: '',
  /** The services' pages for that: the text follows at their end. */
  FACEBOOK_URL: '',
  TWITTER_URL: '',
  GOOGLE_PLUS_URL: '',
  /** Other games of the studio. */
  MORE_GAMES_URL: '',

  /** "Single_Player", against the clock, or "Two_Players". */
  Game_Type: 'Single_Player',
  /** The name of the second side. */
  Type_Of_Rival: 'Player_2',
  /** Whose shot it is: "Player_1" or the rival's name. */
  Current_Player: 'Player_1',
  /** "Play", "Show_Pause", "Hide_Pause", "Game_Over" or "Game_Completed". */
  Game_Status: 'Play',
  Score: 0,
  /** Object balls that have left the table. */
  Total_Balls: 0,
  Player_1_Balls: 0,
  Player_2_Balls: 0,
  Player_1_Fouls: 0,
  Player_2_Fouls: 0,
  /** Whether the side on the turn has potted one of its own balls, and one that isn't its own. */
  Player_Scored_Ball: 0,
  Player_Hited_Opponents_Ball: 0,
  /** What is left on the clock. */
  Minutes: 0,
  Seconds: 0,

  Top_Score: 0,
  /** Decibels, and for each channel whether it is on and how far its slider is, from 0 to 1. */
  Sound: 0,
  Sound_Status: 1,
  Sound_Volume: 1,
  Music: 0,
  Music_Status: 1,
  Music_Volume: 1,
  Audio_Line_Width: 890,
  Fullscreen: 0,

  /** How wide the window is against the screen's own width, and the gap that follows from it between buttons. */
  Size_Difference: 0,
  Current_Distance: 0,
  DISTANCE_BETWEEN_OBJECTS: 15,
});

export type Globals = ReturnType<typeof newGlobals>;
