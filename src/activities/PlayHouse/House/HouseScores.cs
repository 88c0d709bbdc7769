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
        melody | e . g e c' - g . | a . c' a e - . . | f . a f c' - a f | g - d - g - . . |
        melody | e . g e c' - d' e' | c' - a - e - . . | f a f d g - b - | c' - - - . . . . |
        beat   | b . w . b . w h |
        section Stairs
        chords | F | C | G | C | F | C | Dm G | C |
        answer | a - g f | g - e . | d e f d | e - g . | a - b c' | g - e . | f d g g | c - - . |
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
        melody | g - e g | b - g - | a - f a | g - - . | e - a c' | b - g e | f a g d | c - - . |
        play Stars Stars-melody
        """;

    public const string Cradle = """
        tempo 76
        part melody guitar 0.85
        part chords guitar 0.4 roll
        section Rocking
        chords | F | Dm | C | F | Dm | Am | C | F |
        melody | a - c' a | f - - . | g - e g | a - - . | d' - a f | e - a . | g e g c' | f - - . |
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
        part chords ukulele 0.6 strum
        section Stomp
        chords | G | C | G | D | G | C | D | G |
        melody | g . g b d' . b . | c' . e' c' g - . . | b . b g d . g . | a - a - d - . . |
        melody | g . g b d' . b . | e' . e' c' g - . . | a . d' . a . d . | g - - - . . . . |
        play Stomp
        """;

    /// <summary>Four bars, as long as hands have to be rubbed: 6.76 seconds.</summary>
    public const string Scrub = """
        tempo 142
        part melody child     0.8
        part bells  xylophone 0.4
        part chords ukulele   0.35 strum
        part bass   bass      0.3  roots
        section Rub
        chords | C | F | G | C |
        melody | g g e g g - e - | a a f a a - f - | g g a b d' - b - | c' - g - c' - - . |
        bells  | c' . g . | c' . a . | d' . b . | c' e' c' . |
        play Rub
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
