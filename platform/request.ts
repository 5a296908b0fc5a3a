import { somethingArrived } from './patience.ts';

interface Answers {
  text: string;
  arraybuffer: ArrayBuffer;
  blob: Blob;
}

/** Seconds until a file is asked for again for which no server has answered: each time twice as many, up to the most. */
const AGAIN = { first: 0.5, most: 2 };

/**
 * A file beside the page; rejects when it can't be had. Not by `fetch`: that refuses pages which a host app opens as
 * files, where web views answer this older way. A phone that changes its network has none for a moment, and none at all in
 * a tunnel: it asks again, unless there is another way to the file. A page in a locked frame never gets an answer.
 */
export function requestFile<Kind extends keyof Answers>(
  address: string,
  kind: Kind,
  asksAgain = self.origin.startsWith('http'),
): Promise<Answers[Kind]> {
  return new Promise((done, fail) => {
    const ask = (again: number) => {
      const request = new XMLHttpRequest();
      request.open('GET', address);
      request.responseType = kind;
      request.onprogress = somethingArrived;
      request.onloadend = () => {
        const { status, response } = request;
        // Files have no status in some web views.
        if ((status >= 200 && status < 300) || (status === 0 && response)) done(response);
        else if (status === 0 && asksAgain) setTimeout(ask, again * 1000, Math.min(2 * again, AGAIN.most));
        else fail(new Error(`status ${status}`));
      };
      request.send();
    };
    ask(AGAIN.first);
  });
}
