import { loadImage, loadText } from '../../platform/images.ts';
import { loadInTurn } from '../../platform/loading.ts';
import type { AssetData, Frame, Picture } from './frames.ts';

/** An image or data file to load. A file with ".json" in its name is data. */
export interface AssetEntry {
  id: string;
  file: string;
  /** Address of a picture that replaces this one as soon as it arrives. The game doesn't wait for it. */
  better?: string;
  oAtlasData?: Record<string, Frame>;
  oAnims?: Record<string, readonly number[]>;
}

/** Loads files. The result is null if a file can't be loaded. If a picture arrives after that, `late` receives it. */
export interface Fetching {
  image(file: string, late?: (img: Picture) => void): Promise<Picture | null>;
  text(file: string): Promise<string | null>;
}
export const fromPage: Fetching = { image: loadImage, text: loadText };

/** Frame size at the end of a sheet's name, as in "coins_48x56.png". */
export function getSpriteSize(file: string): [width: number, height: number] {
  const size = /_(\d+)x(\d+)\.\w+$/.exec(file);
  return size ? [Number(size[1]), Number(size[2])] : [0, 0];
}

/** Replaces a picture that can't be loaded. Its frames are plain rectangles, so that buttons can still be found. */
function blankStandIn({ file, oAtlasData = {} }: AssetEntry): Picture {
  const canvas = document.createElement('canvas');
  const frames = Object.values(oAtlasData);
  canvas.width = Math.max(1, ...frames.map((frame) => frame.x + frame.width));
  canvas.height = Math.max(1, ...frames.map((frame) => frame.y + frame.height));
  const ctx = canvas.getContext('2d')!;
  ctx.fillStyle = '#2b3a78';
  if (file.endsWith('.jpg')) ctx.fillRect(0, 0, canvas.width, canvas.height);
  ctx.fillStyle = 'rgba(255, 248, 230, .2)';
  ctx.strokeStyle = 'rgba(255, 248, 230, .7)';
  for (const { x, y, width, height } of frames) {
    ctx.fillRect(x + 2, y + 2, width - 4, height - 4);
    ctx.strokeRect(x + 2.5, y + 2.5, width - 5, height - 5);
  }
  return canvas;
}

function recordOf({ file, oAtlasData, oAnims }: AssetEntry, img: Picture): AssetData {
  const [width, height] = getSpriteSize(file);
  const spriteWidth = width || img.width;
  const spriteHeight = height || img.height;
  const whole = { none: { x: 0, y: 0, width: spriteWidth, height: spriteHeight } };
  return { img, oData: { spriteWidth, spriteHeight, oAtlasData: oAtlasData ?? whole, oAnims } };
}

/** Loads a list of assets in parallel, and returns them by id. Files that can't be loaded are replaced. */
export class AssetLoader {
  readonly oAssetData: Record<string, AssetData> = {};
  /** Parsed data files by id. */
  readonly textData: Record<string, unknown> = {};
  assetsLoaded = 0;
  totalAssets = 0;
  readonly getSpriteSize = getSpriteSize;
  private ready: () => void = () => undefined;
  /** All files of the game, and the files whose loading has begun. */
  private readonly entries: Map<string, AssetEntry>;
  private readonly wanted = new Map<string, Promise<void>>();
  /** Records of pictures that aren't loaded yet. Buttons may already use them. */
  private readonly awaited: Record<string, AssetData> = {};

  constructor(
    list: readonly AssetEntry[],
    private readonly fetching: Fetching = fromPage,
    later: readonly AssetEntry[] = [],
  ) {
    this.entries = new Map(later.map((entry) => [entry.id, entry]));
    this.load(list);
  }

  /** Calls `action` once, when all assets are loaded. */
  onReady(action: () => void): void {
    this.ready = action;
  }

  getData(id: string): AssetData {
    const entry = this.entries.get(id);
    if (id in this.oAssetData || !entry) return this.oAssetData[id]!;
    this.awaited[id] ??= recordOf(entry, new Image());
    return this.awaited[id];
  }

  /** Whether a file is loaded, or has failed and was replaced. */
  has(id: string): boolean {
    return id in this.oAssetData || id in this.textData;
  }

  /** Loads a file. If its loading has already begun, it isn't loaded again. */
  want(id: string): Promise<void> {
    const entry = this.entries.get(id);
    const loading = this.wanted.get(id) ?? (entry ? this.loadEntry(entry) : Promise.resolve());
    this.wanted.set(id, loading);
    return loading;
  }

  getImg(id: string): Picture {
    return this.getData(id).img;
  }

  /** Loads more files, and calls `action` when they are there. */
  loadExtraAssets(action: () => void, list: readonly AssetEntry[]): void {
    this.ready = action;
    this.load(list);
  }

  private load(list: readonly AssetEntry[]): void {
    this.totalAssets = list.length;
    const count = (part: number) => {
      this.assetsLoaded = Math.round(part * list.length);
    };
    for (const entry of list) {
      this.entries.set(entry.id, entry);
      // If a later list contains the same id, its file is loaded again.
      this.wanted.delete(entry.id);
    }
    const loads = list.map(
      ({ id }) =>
        () =>
          this.want(id),
    );
    void loadInTurn([loads], count).then(() => this.ready());
  }

  private loadEntry(entry: AssetEntry): Promise<void> {
    return entry.file.includes('.json') ? this.loadData(entry) : this.loadImage(entry);
  }

  private async loadData({ id, file }: AssetEntry): Promise<void> {
    try {
      this.textData[id] = JSON.parse((await this.fetching.text(file)) ?? 'null');
    } catch {
      this.textData[id] = null;
    }
  }

  private async loadImage(entry: AssetEntry): Promise<void> {
    const { file, better } = entry;
    let isBetter = false;
    const take = (img: Picture) => {
      if (!isBetter) this.keep(entry, img);
    };
    const takeBetter = (img: Picture | null) => {
      if (img) this.keep(entry, img);
      isBetter ||= img !== null;
    };
    if (better) void this.fetching.image(better, takeBetter).then(takeBetter);
    take((await this.fetching.image(file, take)) ?? blankStandIn(entry));
  }

  private keep(entry: AssetEntry, img: Picture): void {
    const { id } = entry;
    // Always change the same record, because buttons keep a reference to it.
    this.oAssetData[id] = Object.assign(this.oAssetData[id] ?? this.awaited[id] ?? {}, recordOf(entry, img));
  }
}
