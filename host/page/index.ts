import { openPanel } from './panel.ts';

// Added to each page that the development host serves: shows a change at once, and the host's panel where asked for.

new EventSource('/changes').onmessage = () => location.reload();
if (new URL(location.href).searchParams.has('panel')) window.addEventListener('load', openPanel);
