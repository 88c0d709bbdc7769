using Toybox.Toys.Sounds;

namespace Mobbi.CreativeBuilding;

/// <summary>Music of the building activity: one tune for free building and one for each puzzle pack.</summary>
static class BuildingSounds
{
    public static readonly SoundBook Book = new("bricks")
    {
        Tunes =
        {
            ["tower"] = """
                tempo 100
                part melody marimba 0.85
                part answer clarinet 0.72
                part chords piano 0.26 stabs
                part bass bass 0.34 roots
                part beat drums 0.22
                section A
                chords | C | Dm | Em | F | C | Am | Dm G | C |
                melody | c d e . g - . . | d e f . a - . . | e f g . b - . . | c' - a - f - . . |
                melody | g . g f e . c . | a . a g e . c . | f . e d g . f d | c - - - . . . . |
                beat   | k w . w |
                section B
                chords | F | C | G | C | F | C | G | G |
                answer | c' - - a f - a - | g - - - . . e g | f - - e d - g - | e - - - . . . . |
                answer | c' - - a f - a - | c' - - g e' - . . | d' - c' b a - b - | g - - - . . . . |
                section C
                chords | F | G | Em | Am | F | G | C | G |
                melody | f . f g a . c' . | g . g a b . d' . | g . b . e' - b . | c' - a - . . . . |
                melody | f . f g a . c' . | d' . d' c' b . g . | e . g . c' - g . | b - g - d - . . |
                answer | . | . | . | . . c' e' | . | . | . | . |
                beat   | k w . w |
                play A B A C A-beat B-chords A
                """,
            ["counting"] = """
                tempo 104
                part melody xylophone 0.7
                part answer flute 0.7
                part chords piano 0.3 pluck
                part bass bass 0.32 roots
                part beat drums 0.2
                section A
                chords | C | C | C G | C | F | C | G | C G |
                melody | c . . . | c d . . | c e d . | c d e g | a a f a | g g e g | g f e d | c - . . |
                beat   | k w k w |
                section B
                chords | C | G | C | G | C | F | G | G |
                answer | g - . . | g f . . | g f e . | g f e d | e - g - | f - a - | g - b - | d' - - . |
                play A B A-beat B-chords A
                """,
            ["lemonade"] = """
                tempo 124
                part melody steeldrum 0.7
                part answer whistle 0.72
                part chords ukulele 0.3 strum
                part bass bass 0.34 roots
                part beat drums 0.22
                section A
                chords | F | C | C | F | F | Bb | C | F C |
                melody | a - - g - - f . | g - - e - - c . | e . f . g - bb . | a - - f - - . . |
                melody | a - - g - - a . | bb - - c' - - d' . | bb . a . g - a . | f - - - . . . . |
                beat   | (k h) (h s) (k h) (s h) |
                section B
                chords | F | F | C | C | Dm | Dm | C | C |
                answer | . c' . c' d' - c' . | a - - - . . . . | . bb . bb c' - bb . | g - - - . . . . |
                answer | . a . a bb - a . | f - - - . . . . | g . a . bb . b . | c' - - - . . c' bb |
                play A A B A-beat B-chords
                """,
            ["paws"] = """
                tempo 124
                part melody clarinet 0.6
                part answer banjo 0.66
                part chords guitar 0.24 stabs
                part bass bass 0.34 roots
                part beat drums 0.2
                section A
                chords | G | C | G | D | C | G | Am D | G |
                melody | d . g g b . g . | e . g g c' - . . | b . d' . b a g . | a - d - . . . . |
                melody | e' . e' d' c' . e' . | d' . b . g - . . | c' . c' b a . f# . | g - - - . . . . |
                beat   | k w s w |
                section B
                chords | Em | C | G | D | Em | C | D | D |
                answer | b b a g e - g . | g a g e c' - . . | b b a b d' - b . | a - - - . . . . |
                answer | b b a g e - g . | e' d' c' b c' - . . | a b c' a f# - a . | d' - a - f# - . . |
                play A B A-beat B-chords A
                """,
            ["icing"] = """
                tempo 132
                part melody vibes 0.75
                part answer accordion 0.68
                part chords piano 0.3 pluck
                part bass bass 0.3 roots
                section A
                chords | C | Am | Dm | G | F | C | Dm G | C |
                melody | e f g - | c' b a - | d e f a | g - - . | a g a c' | g - e . | f a g b | c' - - . |
                section B
                chords | Am | Em | F | C | Dm | Em | F | G |
                answer | e' - - d' | b - g . | c' - - b | g - e . | a - - f | g - b . | a - c' - | d' - b . |
                play A A B A-chords B
                """,
            ["mittens"] = """
                tempo 126
                part melody glockenspiel 0.6
                part answer horn 0.70
                part chords guitar 0.26 strum
                part bass bass 0.3 roots
                part beat drums 0.18
                section A
                chords | F | Dm | Gm | C | F | Am | Gm C | F |
                melody | c' bb a g | f - a . | bb a g f | e - g . | a bb c' f' | e' - c' . | d' c' bb g | a - f . |
                beat   | (h h) (h h) (s h) (h h) |
                section B
                chords | Dm | F | C | F | Dm | Am | C | C |
                answer | d e f - | a - - f | g f e g | f - - . | d e f a | c' bb a . | g a g e | c - - . |
                play A A B A-beat B-chords
                """,
            ["colours"] = """
                tempo 92
                part melody flute 0.6
                part answer glockenspiel 0.6
                part chords harp 0.4 roll
                part bass bass 0.28 roots
                section A
                chords | C | Em | F | C | Am | F | G | C |
                melody | c - - d e - g - | b - - - g - . . | a - - b c' - a - | g - - - . . . . |
                melody | e' - - d' c' - a - | c' - - - a - f . | g - - a b - d' - | c' - - - . . . . |
                section B
                chords | F | G | Em | Am | F | G | F | G |
                answer | a - - c' a - f - | b - - - g - - . | g - - b g - e - | a - - - . . . . |
                answer | a - - c' f' - e' - | d' - - - b - - . | c' - - b a - f - | g - - - f - d - |
                play A B A-chords B A
                """,
            ["buds"] = """
                tempo 90
                part melody whistle 0.62
                part answer kalimba 0.75
                part chords guitar 0.28 strum
                part bass bass 0.3 roots
                section A
                chords | G | Em | C | D | G | Am | D | G |
                melody | b - c' b g - . . | g - a g e - . . | e - g a g - e . | d - - - . . . . |
                melody | d' - e' d' b - . . | c' - d' c' a - . . | f# - g a d' - c' . | b - - - g - . . |
                section B
                chords | C | G | Am | D | C | G | D | D |
                answer | e' - - c' g - c' - | b - - d' g - . . | c' - b a e' - - . | d' - - - . . . . |
                answer | e' - - c' g - c' - | d' - - b g' - . . | f#' - e' d' a - c' - | d' - - - . . . . |
                play A B A-chords B A
                """,
            ["suds"] = """
                tempo 86
                part melody kalimba 0.85
                part answer bassoon 0.75
                part chords ukulele 0.26 strum
                part bass bass 0.32 roots
                part beat drums 0.16
                section A
                chords | C | C | F | G | C | Am | G | C |
                melody | e g . a g . e . | e g . a g - . . | f a . c' a . f . | d g . a g . d . |
                melody | c' e' . d' c' . g . | a c' . b a . e . | d g . a b . d' . | c' . c' . . . . . |
                beat   | k . w w |
                section B
                chords | F | C | G | C | F | C | D7 | G |
                answer | f . g a | g e c . | d . e f | e . c . | f . g a | g e c . | d e f# a | g - - . |
                play A B A-beat B-chords A
                """,
            ["gulls"] = """
                tempo 122
                part melody accordion 0.65
                part answer flute 0.7
                part chords guitar 0.28 stabs
                part bass bass 0.34 roots
                section A
                chords | G | G | C | G | Em | Am | D | G |
                melody | d - - d g - a - | b - - a g - . . | c' - - b c' - e' - | d' - - - b - . . |
                melody | b - - a g - e - | a - - b c' - a - | d' - - e' d' - a - | b - - - g - - . |
                section B
                chords | G | G | C | G | Am | Em | C | D |
                answer | d' - g' - - - . . | . . f#' e' d' - b - | c' - e' - - - . . | . . d' c' b - g - |
                answer | a - e' - - - . . | . . d' c' b - g - | c' - b - a - g - | a - - - - - . . |
                play A A B A-chords B
                """,
            ["safari"] = """
                tempo 120
                part melody marimba 0.85
                part answer flute 0.7
                part chords harp 0.28 pluck
                part bass bass 0.36 octaves
                part beat drums 0.28
                section A
                chords | Am | Am | G | Am | C | G | Em | Am |
                melody | a . a b . c' a . | a . g e - . . . | g . g a . b g . | e . a a - . . . |
                melody | c' . c' d' . e' c' . | d' . b g - . b . | b . a g . e g . | a - - - . . . . |
                beat   | (k t) (. t) (k w) (t t) |
                section B
                chords | C | G | Am | Em | C | G | Em | Em |
                answer | e' d' c' - | d' - - b | c' b a e | g - - . | e' d' c' e' | d' - g' d' | b a g b | e - - g |
                beat   | k w t w |
                play A A B A-chords B
                """,
            ["tiptoe"] = """
                tempo 90
                part melody bassoon 0.62
                part answer theremin 0.55
                part bones xylophone 0.5
                part chords harp 0.3 pluck
                part bass bass 0.3 roots
                section A
                chords | Am | Am | Dm | E | Am | F | E | Am |
                melody | a, . b, . c . e . | e . d c a, - . . | d . e . f . a . | g# - e - . . . . |
                melody | a . g e c . e . | f . g . a - f . | e . g# . b . g# . | a - - - . . . . |
                bones  | . | . . . . . . e' a' | . | . . . . e' . b . | . | . | . | . . . . e' . a' . |
                section B
                chords | C | G | F | C | C | G | F | E |
                answer | e' - g' - | d' - - . | c' - a c' | e' - - . | e' - g' e' | d' - b - | a - c' a | b - g# . |
                play A A B A-chords B
                """,
            ["aurora"] = """
                tempo 84
                part melody musicbox 0.8
                part answer strings 0.72
                part chords harp 0.36 roll
                part air pad 0.1 hold
                part bass bass 0.26 roots
                section A
                chords | C | G | Am | F | C | G | F G | C |
                melody | e' d' c' g | b - d' - | c' b a e | a - c' - | e' d' e' g' | d' - b - | a - b d' | e' - - . |
                section B
                chords | Am | Em | F | C | Dm | Am | G | G |
                answer | e - a b | g - - e | f - a c' | g - - . | a - f a | c' b a - | b a g b | d' - b d' |
                play A B A-air B-chords A
                """,
        },
    };
}
