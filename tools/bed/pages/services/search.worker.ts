import { answerQuestions } from '../../../../platform/thinker.ts';
import { think } from './think.ts';

answerQuestions(think);
