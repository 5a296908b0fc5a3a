/** The guide's texts for the games of the gallery. */
export const WORDS = {
  guide_paint: 'Pick the tools in turn and rub\ntheir work onto the ball.',
  guide_wash: 'Pick off the dirt. Soap it,\nrinse it, polish it.',
  guide_build: 'Drag each part to where the\nrobot glows. The clock runs!',
  guide_fight: 'Strike when your blue bar\nis full. Win two rounds.',
  guide_snack: 'Hold to eat. Let go before\nthe cook turns round.',
  guide_find: 'Tap in the cabinet what\nthe cards show.',
  guide_spin: 'Choose three parts that match,\nthen give it a spin.',
  guide_party: 'Dress the pin up, then pop\nall its balloons.',
  guide_best: 'Fastest robot so far',
};
