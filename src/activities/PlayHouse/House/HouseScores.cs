namespace Mobbi.PlayHouse;

/// <summary>The tunes of the house.</summary>
static class HouseScores
{
    public const string Home = """
        tempo 100
        part melody kalimba  0.8
        part answer clarinet 0.45
        part chords ukulele  0.26 pluck
        part bass   bass     0.3  roots
        part beat   drums    0.16
        section Morning
        chords | C | Am | F | G | C | Am | Dm G | C |
        melody | g . e . g . a g | a . g e c - . . | f . f g a . g f | d - e - d - . . |
        melody | g . e . g . a g | c' . b a e - . . | f . g a g . f d | c - - - . . . . |
        beat   | b . w . b . w h |
        section Stairs
        chords | F | C | G | C | F | C | Dm G | C |
        answer | a - g f | g - e . | d e f d | e - g . | a - c' a | g - e . | f d g g | c - - . |
        beat   | b . h . b . h . |
        play Morning Stairs Morning-beat Stairs-answer
        """;

    public const string GoodNight = """
        tempo 66
        part melody musicbox 0.7
        part chords harp     0.36 roll
        part air    pad      0.1  hold
        section Stars
        chords | C | Em | F | C | Am | Em | F G | C |
        melody | g a g e | b - g - | a g f a | g - - . | c' b a e | g - b - | a f d b, | c - - . |
        section Moon
        chords | F | C | Dm | Am | F | C | G | C |
        melody | c' - a - | g - e - | f - a f | e - - . | c' - a c' | c' - g e | d - b, d | c - - . |
        play Stars Moon Stars-melody
        """;

    public const string Cradle = """
        tempo 76
        part melody guitar 0.85
        part chords guitar 0.4 roll
        section Rocking
        chords | F | Dm | C | F | Dm | Am | C | F |
        melody | a bb a f | d e f . | g - a g | a - - . | d' c' a . | c' bb a . | g f e g | f - - . |
        play Rocking
        """;

    public const string Drowsy = """
        tempo 84
        part melody ukulele 0.8
        part chords ukulele 0.35 pluck
        section Yawn
        chords | C | Am | F G | C |
        melody | e g e . | c e c . | a f d g | e - c . |
        play Yawn
        """;

    public const string Strumming = """
        tempo 126
        part melody guitar  0.8
        part chords ukulele 0.42 strum
        section Stomp
        chords | G | C | G | D | G | C | D | G |
        melody | d . d g g . a . | g . e g e - . . | d . d g b . a . | a - a - d - . . |
        melody | d . d g g . a . | c' . b a g - . . | a . b . c' . f# . | g - - - . . . . |
        play Stomp
        """;

    /// <summary>Four bars, as long as hands have to be rubbed: 6.76 seconds.</summary>
    public const string Scrub = """
        tempo 142
        part melody child     0.64
        part bells  xylophone 0.44
        part chords ukulele   0.35 strum
        part bass   bass      0.3  roots
        section Rub
        chords | C | F | G | C |
        melody | g g e g g - e - | a a f a a - f - | g g a b d' - b - | c' - g - c' - - . |
        bells  | c' . g . | c' . a . | d' . b . | c' e' c' . |
        section Rinse
        chords | F | C | G | C |
        melody | a a a g f - f - | g g g f e - e - | f - e - d - b, - | c - - - . . . . |
        bells  | c' . a . | c' . g . | b . d' . | c' e' g' . |
        play Rub Rinse
        """;

    public const string Boogie = """
        tempo 124
        part melody steeldrum 0.8
        part chords piano     0.35 stabs
        part bass   bass      0.45 octaves
        part beat   drums     0.4
        section Hop
        chords | C | C | F | C | G | F | C | G |
        melody | c . e g . g e . | a g e . c - . . | f . a c' . c' a . | g e c . e - . . |
        melody | g . b d' . d' b . | c' a f . a - . . | g . e . c' . g . | d' - b - g - . . |
        beat   | k h s h k k s h |
        play Hop Hop-melody Hop
        """;
}
