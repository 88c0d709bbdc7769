using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class TuneHarmonyTests
{
    /// <summary>
    /// Touch sounds use the notes C, D, E, G and A, and fanfares end on C. Both are dissonant with a C sharp, so tunes must prefer C.
    /// </summary>
    [Fact]
    public void Tunes_are_in_harmony_with_touch_sounds()
    {
        const int C = 0;
        const int CSharp = 1;
        var dissonant = AppTunes.Load().Where(static tune => Count(tune.Score, CSharp) > Count(tune.Score, C));
        Assert.Empty(dissonant.Select(static tune => tune.Name));

        static int Count(Score score, int pitchClass) => score.Parts.Where(static part => part.Instrument.Name != "drums")
            .Sum(part => part.Notes.Count(note => note.Key % 12 == pitchClass));
    }

    /// <summary>
    /// If this fails, a melody has triplets while its chords have two or four notes per beat. Write "beats 3", or use the style "jig" for
    /// the chords.
    /// </summary>
    [Fact]
    public void Melody_and_chords_have_the_same_rhythm()
    {
        Assert.Empty(AppTunes.Load().Where(static tune => HasTripletsOverStraightChords(tune.Score)).Select(static tune => tune.Name));

        static bool HasTripletsOverStraightChords(Score score) => HasTriplets(score) && !HasJig(score);

        static bool HasTriplets(Score score) =>
            score.Parts.Exists(static part => part.Notes.Exists(static note => Math.Abs(note.Start % 1 - 2 / 3.0) < .01));

        static bool HasJig(Score score) => score.Parts.Exists(static part => part.AccompanimentStyle == "jig");
    }
}
