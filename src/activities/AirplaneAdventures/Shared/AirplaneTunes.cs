namespace Mobbi.AirplaneAdventures;

/// <summary>Music scores for the airport, the baggage hall and the locations of the world trip.</summary>
static class AirplaneTunes
{
    public const string Takeoff = """
        # Suitcases on wheels: everybody is on the way somewhere.
        tempo 116
        part melody vibes   0.67
        part chords ukulele 0.23 strum
        part bass   bass    0.32 roots
        part chime  glockenspiel 0.31
        part beat   drums   0.20
        section A
        chords | C | Am | F | G | Am | C | Dm G | C |
        melody | e f g - . g a g | e - d - c - - . | f g a - . a c' a | g - f - d - - . |
        melody | a b c' - . c' b a | g - e - g - - . | f e d - . d g f | e - d - c - . . |
        chime  | . | . | . | . . . . d' b g . | . | . | . | . . . . g' e' c' . |
        beat   | k h s h | k h s h | k h s h | k h (s h) s |
        section B
        chords | Dm | G | C | Am | Dm | G | F | G |
        melody | f - - a d' - a . | b - - a g - . . | e - - g c' - g . | a - - g e - . . |
        melody | f - - a d' - f' . | e' - d' - b - . . | a - b c' d' - c' . | b - g - . . c d |
        beat   | k+h h s+h h | k+h h s+h h | k+h h s+h h | k+h h s+h (s s) |
        play A B A-beat B-melody A
        """;

    public const string Cargo = """
        # The night shift: one case after the other.
        tempo 104
        part melody marimba 0.85
        part chords piano   0.22 stabs
        part bass   bass    0.42 octaves
        part beat   drums   0.24
        section A
        chords | F | F | Bb | C | F | Dm | Bb C | F |
        melody | f . g . a g f . | c . f . f - . . | bb . c' . d' c' bb . | g . e . c - . . |
        melody | a . bb . c' bb a . | d' . c' . a - f . | bb . a . g . c . | f . f . f . . . |
        beat   | k h w h |
        section B
        chords | Dm | Am | Bb | F | Gm | Dm | G | C |
        melody | d' . a . d' . a . | c' . a . e . a . | bb . c' . d' . bb . | a - f - . . . . |
        melody | g . a . bb . g . | f . g . a . d' . | b . a . g . b . | c' . c' . c' . . . |
        beat   | k w s w |
        play A A B A-melody B
        """;

    public const string Bamboo = """
        # Five tones, and the wind in the leaves.
        tempo 88
        part melody flute   0.62
        part chords harp    0.42 pluck
        part bass   bass    0.28 roots
        part beat   drums   0.16
        section A
        chords | Am | C | G | Am | C | Am | G | C G |
        melody | e' - d' c' a - - . | g - a c' e' - - . | d' - e' d' g - a g | a - - - . . . . |
        melody | c' - d' e' g' - e' . | e' - d' c' a - c' . | d' - - e' d' - g - | c' - - - . . . . |
        beat   | w . . w |
        section B
        chords | C | G | Am | Em | C | G | Am | G |
        melody | g' - - e' c' - - . | d' - - e' d' - - . | c' - d' e' a - - . | e' - - - . . . . |
        melody | g' - - e' c' - - . | d' - e' d' g - - . | a - c' d' e' - d' c' | d' - - - . . c' d' |
        play A B A-beat B-melody
        """;

    public const string Lagoon = """
        # Bare feet in warm sand.
        tempo 112
        part melody steeldrum 0.8
        part chords ukulele   0.32 strum
        part bass   bass      0.4 roots
        part beat   drums     0.24
        section A
        chords | G | C | D | G | G | C | D | G |
        melody | d' . . c' b . g . | e' . . d' c' . g . | d' . . c' a . f# a | b - - a g - . . |
        melody | b . . c' d' . g' . | e' . . d' c' . e' . | a . . b c' . a . | g - - - . . . . |
        beat   | k h h k s h k h | k h h k s h k h | k h h k s h k h | k h h k s h s s |
        section B
        chords | Em | D | C | G | Am | G | D | D |
        melody | g - g a g - e . | f# - f# g f# - d . | e - e f# g - c' . | b - - - . . . . |
        melody | c' - d' c' a - . . | b - c' b g - . . | a - b c' d' - c' . | a - - - . . b c' |
        beat   | k h h k s h h s |
        play A B A-beat B A-melody
        """;

    public const string Floes = """
        # A waltz on the ice.
        tempo 75
        beats 3
        part melody musicbox 0.8
        part chords harp     0.36 roll
        part glow   pad      0.2 hold
        part bass   bass     0.26 roots
        section A
        chords | F | Dm | Bb | C | F | Am | C | F |
        melody | a - bb - c' - | d' - - c' a - | bb - c' - d' - | c' - - bb g - |
        melody | c' - d' - f' - | e' - - d' c' - | bb - - a g - | f - - - . . |
        section B
        chords | Bb | F | Gm | C | Bb | F | Gm | C |
        melody | f' - e' - d' - | c' - - a c' - | d' - c' - bb - | c' - - - . . |
        melody | f' - e' - d' - | c' - - d' a - | bb - a - g - | c' - - - . . |
        play A B A-glow B-melody
        """;
}
