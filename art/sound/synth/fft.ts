import type { Samples } from './time.ts';

/** Fourier transform in place. The length must be a power of two. */
export function fft(re: Samples, im: Samples, inverse = false): void {
  const n = re.length;
  reverseBits(re, im);
  const cos = new Float64Array(n / 2);
  const sin = new Float64Array(n / 2);
  for (let i = 0; i < n / 2; i++) {
    cos[i] = Math.cos((2 * Math.PI * i) / n);
    sin[i] = (inverse ? 1 : -1) * Math.sin((2 * Math.PI * i) / n);
  }
  for (let length = 2; length <= n; length <<= 1) {
    const half = length >> 1;
    const step = n / length;
    for (let i = 0; i < n; i += length) {
      for (let k = 0, t = 0; k < half; k++, t += step) {
        const a = i + k;
        const b = a + half;
        const x = re[b] * cos[t] - im[b] * sin[t];
        const y = re[b] * sin[t] + im[b] * cos[t];
        re[b] = re[a] - x;
        im[b] = im[a] - y;
        re[a] += x;
        im[a] += y;
      }
    }
  }
  if (!inverse) return;
  for (let i = 0; i < n; i++) {
    re[i] /= n;
    im[i] /= n;
  }
}

function reverseBits(re: Samples, im: Samples): void {
  const n = re.length;
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i >= j) continue;
    [re[i], re[j]] = [re[j], re[i]];
    [im[i], im[j]] = [im[j], im[i]];
  }
}

/** Convolves `x` with `h` and returns the full length. */
export function convolve(x: Samples, h: Samples): Samples {
  const n = 2 ** Math.ceil(Math.log2(x.length + h.length));
  const re = new Float64Array(n);
  const im = new Float64Array(n);
  re.set(x);
  im.set(h); // `x` and `h` have no imaginary parts, so one transform is enough for both
  fft(re, im);
  const productRe = new Float64Array(n);
  const productIm = new Float64Array(n);
  for (let k = 0; k < n; k++) {
    const j = (n - k) % n;
    const xr = (re[k] + re[j]) / 2;
    const xi = (im[k] - im[j]) / 2;
    const hr = (im[k] + im[j]) / 2;
    const hi = (re[j] - re[k]) / 2;
    productRe[k] = xr * hr - xi * hi;
    productIm[k] = xr * hi + xi * hr;
  }
  fft(productRe, productIm, true);
  return productRe.subarray(0, x.length + h.length - 1);
}
