import { answerQuestions } from '../../platform/thinker.ts';
import { think } from './rules/computer.ts';

answerQuestions(think);
