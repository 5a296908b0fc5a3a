import '../../kits/event-sheet/view/plain-text.ts';
import { defineCup } from '../../kits/event-sheet/cups/define-cup.ts';
import { plan } from './plan.ts';

defineCup(plan);
