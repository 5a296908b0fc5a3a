import { publish } from '../../platform/page-names.ts';

/** The page reads the name of the screen that shows as `LayoutName`, and goes to another one by setting it. */
export function publishLayoutName(go: (name: string) => void, page: object = window): void {
  const shown = Object.getOwnPropertyDescriptor(page, 'LayoutName');
  const layout = {
    get LayoutName(): string {
      return shown?.get?.() ?? '';
    },
    set LayoutName(name: string) {
      go(name);
    },
  };
  publish(layout, ['LayoutName'], page);
}
