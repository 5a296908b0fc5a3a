import { whileArriving } from '../../../platform/patience.ts';

const missing = new Set<string>();

/** Loads a font for plain texts from a style sheet that declares it. Texts use the font as soon as it has arrived. */
export async function loadWebFont(name: string, styleSheet: string): Promise<void> {
  missing.add(name);
  const take = () => void missing.delete(name);
  const found = await whileArriving(request(name, styleSheet), take);
  if (found) take();
  else console.warn(`no font: ${name}`);
}

function request(name: string, styleSheet: string): Promise<boolean | null> {
  return new Promise((done) => {
    const link = document.createElement('link');
    link.rel = 'stylesheet';
    link.href = styleSheet;
    link.onload = () =>
      document.fonts.load(`20px "${name}"`).then(
        (faces) => done(faces.length > 0 || null),
        () => done(null),
      );
    link.onerror = () => done(null);
    document.head.appendChild(link);
  });
}

/** Returns the font to draw with now: another one until this font is loaded, because texts keep their first font. */
export const fontThatIsThere = (name: string) => (missing.has(name) ? 'sans-serif' : name);
