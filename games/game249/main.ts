import { defineGame } from './start.ts';

defineGame();
