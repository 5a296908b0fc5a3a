// The game loads this script where its page asks for the gallery.
import './gallery/start.ts';
