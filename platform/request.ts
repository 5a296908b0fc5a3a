import { somethingArrived } from './patience.ts';

interface Answers {
  text: string;
  arraybuffer: ArrayBuffer;
  blob: Blob;
}

/** Seconds until a request that no server has answered is repeated. The delay doubles each time, up to `most`. */
const AGAIN = { first: 0.5, most: 2 };

/**
 * Loads a file beside the page; rejects if that fails. It uses XMLHttpRequest because `fetch` doesn't work on pages
 * that a host app opens as files.
 * Without a network, as in a tunnel or while a phone changes networks, the request is repeated. Set `asksAgain` to
 * false if the caller has another way to the file. A page without an origin, as in a sandboxed frame, would never get
 * an answer, so it tries only once.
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
        // Some web views report status 0 for files.
        if ((status >= 200 && status < 300) || (status === 0 && response)) done(response);
        else if (status === 0 && asksAgain) setTimeout(ask, again * 1000, Math.min(2 * again, AGAIN.most));
        else fail(new Error(`status ${status}`));
      };
      request.send();
    };
    ask(AGAIN.first);
  });
}
