import { somethingArrived } from './patience.ts';

interface Answers {
  text: string;
  arraybuffer: ArrayBuffer;
  blob: Blob;
}

/**
 * A file beside the page; rejects when it can't be had. Not by `fetch`: that refuses pages which a host app opens as
 * files, where web views answer this older way.
 */
export function requestFile<Kind extends keyof Answers>(address: string, kind: Kind): Promise<Answers[Kind]> {
  return new Promise((done, fail) => {
    const request = new XMLHttpRequest();
    request.open('GET', address);
    request.responseType = kind;
    request.onprogress = somethingArrived;
    request.onloadend = () => {
      const { status, response } = request;
      // Files have no status in some web views.
      if ((status >= 200 && status < 300) || (status === 0 && response)) done(response);
      else fail(new Error(`status ${status}`));
    };
    request.send();
  });
}
