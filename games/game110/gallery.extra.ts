// The game loads this script if the address of its page asks for the gallery.
import './gallery/start.ts';
