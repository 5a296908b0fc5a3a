import { answerQuestions } from '../../platform/thinker.ts';
import { think } from './rules/search.ts';

answerQuestions(think);
