namespace Mobbi.PlayHouse;

/// <summary>Musical scores for the house, in text notation.</summary>
static class HouseScores
{
    public const string Home = """
        tempo 100
        part melody kalimba  0.86
        part answer clarinet 0.63
        part chords ukulele  0.32 pluck
        part bass   bass     0.37 roots
        part beat   drums    0.20
        section Morning
        chords | C | F | Dm | G | Em | Am | Dm G | C C7 |
        melody | c' . g . e . f g | a . . b c' - . . | d' . a . f . g a | b . . a g - . . |
        melody | e' . b . g . a b | c' . . d' e' - . . | f' . d' . b . g . | c' - - - . . . . |
        beat   | b . w . b . w h |
        section Stairs
        chords | F | C | G | C | F | C | Dm G | C |
        answer | a - g f | g - e . | d e f d | e - g . | a - c' a | g - e . | f d g g | c - - . |
        beat   | b . h . b . h . |
        play Morning Stairs Morning-beat Stairs-answer
        """;

    public const string GoodNight = """
        tempo 66
        part melody musicbox 0.82
        part chords harp     0.42 roll
        part air    pad      0.12 hold
        section Stars
        chords | C | G | F | C | Am | Em | F G | C |
        melody | c - e d | g - - . | a - c' a | g - - . | c - e d | e - g - | f a g d | c - - . |
        section Moon
        chords | F | C | Dm | Am | F | C | G | C |
        melody | c' - a - | g - e - | f - a f | e - - . | c' - a c' | c' - g e | d - b, d | c - - . |
        play Stars Moon Stars-melody
        """;

    public const string Cradle = """
        tempo 76
        part melody guitar 0.76
        part chords guitar 0.36 roll
        section Rocking
        chords | F | Dm | C | F | Dm | Am | C | F |
        melody | a bb a f | d e f . | g - a g | a - - . | d' c' a . | c' bb a . | g f e g | f - - . |
        section Humming
        chords | Bb | F | C | F | Bb | F | C | F |
        melody | d' - bb . | c' - a . | bb a g e | f - - . | d' - bb . | c' - a . | g a bb g | f - - . |
        play Rocking Humming
        """;

    public const string Drowsy = """
        tempo 84
        part melody ukulele 0.8
        part chords ukulele 0.35 pluck
        section Yawn
        chords | C | Am | F G | C |
        melody | g - f e | c' - b a | a - g d | c - - . |
        section Nod
        chords | F | C | Dm G | C |
        melody | a - - c' | g - e . | f d b, d | c - - . |
        play Yawn Nod
        """;

    public const string Strumming = """
        tempo 126
        part melody guitar  0.62
        part chords ukulele 0.33 strum
        section Stomp
        chords | G | C | G | D | G | C | D | G |
        melody | d . d g g . a . | g . e g e - . . | d . d g b . a . | a - a - d - . . |
        melody | d . d g g . a . | c' . b a g - . . | a . a b a . f# . | g . g . . . . . |
        section Clap
        chords | C | G | C | G | C | G | Am | D |
        melody | c' . c' d' e' . c' . | b . b a g - . . | c' . c' d' e' . c' . | b - d' - . . . . |
        melody | c' . c' d' e' . c' . | b . b a g - . . | a . b . c' . e' . | d' - a - . . . . |
        play Stomp Clap
        """;

    /// <summary>
    /// Song for the hand-washing game. Each verse lasts 6.76 seconds, the time for which the player has to rub the hands.
    /// </summary>
    public const string Scrub = """
        tempo 142
        part melody child     0.48
        part bells  xylophone 0.33
        part chords ukulele   0.26 strum
        part bass   bass      0.23 roots
        section Rub
        chords | C | F | G | C |
        melody | g g e g g - e - | a a f a a - f - | g g a b d' - b - | c' - g - c' - - . |
        bells  | c' . g . | c' . a . | d' . b . | c' e' c' . |
        section Rinse
        chords | F | C | G | C |
        melody | a a a g f - f - | g g g f e - e - | f - f e d - g - | c - - - . . . . |
        bells  | c' . a . | c' . g . | b . d' . | c' e' g' . |
        play Rub Rinse
        """;

    public const string Boogie = """
        tempo 124
        part melody steeldrum 0.80
        part chords piano     0.23 stabs
        part bass   bass      0.30 octaves
        part beat   drums     0.27
        section Hop
        chords | C | C | F | C | G | F | C | G |
        melody | . e g . a . g . | . g a . g . c . | . c' d' . c' . a . | . g a . g . e . |
        melody | . b d' . b . g . | . a c' . a . f . | . e g . a . c' . | b - g - . . . . |
        beat   | k h s h k k s h | k h s h k k s h | k h s h k k s h | k h s h k s s h |
        section Spin
        chords | F | C | F | C | F | C | D7 | G |
        melody | c' - a - c' - a . | g . g a g . . . | c' - a - c' - a . | g . a g e . . . |
        melody | c' - a - c' - f' . | e' . e' d' c' . . . | d' . c' . a . f# . | g - b - d' - . . |
        beat   | k h s h k h s h | k h s h k h s h | k h s h k h s h | k h s h k s . s |
        play Hop Spin Hop Spin-melody
        """;
}
