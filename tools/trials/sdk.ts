import type { Game } from '../games.ts';
import { start, type Trial } from './trial.ts';

const isLoader = (address: string) => address.includes('/gameapi/');

const trials: Trial[] = [
  { name: 'the SDK absent', run: (tried) => start(tried, 'SDK absent', { query: 'sdk=absent' }) },
  { name: 'the SDK broken', run: (tried) => start(tried, 'SDK broken', { query: 'sdk=broken' }) },
  { name: 'the SDK silent', run: (tried) => start(tried, 'SDK silent', { loader: '' }) },
  {
    name: 'the SDK unanswered',
    run: (tried) =>
      start(tried, 'SDK unanswered', { fate: (address) => (isLoader(address) ? 'unanswered' : undefined) }),
  },
  {
    name: 'adverts that fail',
    run: (tried) => start(tried, 'adverts that fail', { query: 'ads=fail' }),
  },
];

/** Whether a game starts if the SDK's script fails. Only for pages that use it. */
export const sdk = ({ page }: Game) => (page.kind === 'sdk' ? trials : []);
