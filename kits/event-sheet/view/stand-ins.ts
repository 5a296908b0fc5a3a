/*
 * Draws labelled shapes on canvases and turns them into textures: one for each name and frame,
 * which is kept and shared, or a white letter for each sign of a font, made anew on every call.
 */
import { Texture } from 'pixi.js';

// Until the real pictures are there.
const made = new Map<string, Texture>();

export function standIn(name: string, frame: number, w: number, h: number): Texture {
  // The size isn't part of the key, so the first call for a name and frame decides how large the
  // picture is.
  const key = `${name} ${frame}`;
  const old = made.get(key);
  if (old) return old;
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(2, Math.abs(w));
  canvas.height = Math.max(2, Math.abs(h));
  const c = canvas.getContext('2d')!;
  let hue = frame * 70;
  // The colour depends only on name and frame: 'a' with frame 1 gives (70 * 31 + 97) % 360 = 107.
  for (const sign of name) hue = (hue * 31 + sign.charCodeAt(0)) % 360;
  const big = canvas.width >= 600 && canvas.height > 700;
  c.fillStyle = `hsl(${hue} 70% ${big ? 25 : 55}%)`;
  c.beginPath();
  // 7 is a little more than 2π, so the arc closes to a full circle.
  if (Math.abs(w - h) < 3) c.arc(w / 2, h / 2, w / 2, 0, 7);
  else c.roundRect(0, 0, canvas.width, canvas.height, 12);
  c.fill();
  c.fillStyle = '#fff';
  c.textAlign = 'center';
  c.font = `${Math.min(40, canvas.height * 0.5, (canvas.width * 1.6) / (name.length + 2))}px sans-serif`;
  c.fillText(`${name} ${frame}`, canvas.width / 2, canvas.height / 2 + 8);
  const texture = Texture.from(canvas);
  made.set(key, texture);
  return texture;
}

export function standInFont(w: number, h: number, signs: string) {
  const letters = new Map<string, Texture>();
  for (const sign of signs) {
    const canvas = document.createElement('canvas');
    canvas.width = w;
    canvas.height = h;
    const c = canvas.getContext('2d')!;
    c.fillStyle = '#fff';
    c.textAlign = 'center';
    c.font = `bold ${h * 0.9}px sans-serif`;
    c.fillText(sign, w / 2, h * 0.85);
    letters.set(sign, Texture.from(canvas));
  }
  return { w, h, characters: signs, letters };
}
