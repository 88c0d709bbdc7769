using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests()
    {
        AppSetup.Initialise();
        Scenes.ResolveAllLazy();
    }

    public void Dispose() => World.End();

    /// <summary>If this fails, change one of the sounds, or add both names to Means if they have the same meaning.</summary>
    [Fact]
    public void Sounds_with_different_meanings_are_distinguishable()
    {
        Assert.Empty(SimilarSounds.Find());
    }

    [Theory]
    [InlineData("sfx_beee_gloopy_honey")]
    [InlineData("mus_teacups_celebration")]
    public void Splats_and_fanfares_do_not_loop(string name)
    {
        Assert.False(Sound.Library.GetTraits(name).Loops);
    }

    [Fact]
    public void Sounds_are_not_harsh_and_do_not_click_at_their_ends()
    {
        // Levels in decibels, and the largest jump of the waveform at the ends of a sound.
        const double MaxHarshness = -15;
        const double MaxPeak = -3;
        const double MaxEdgeJump = .02;
        var faulty = SimilarSounds.GetNames(static _ => true).AsParallel()
            .Select(static name => (Name: name, Metrics: AudioMetrics.Measure(SoundSynthesis.Generate(name))))
            .Where(static sound => IsFaulty(sound.Metrics));
        Assert.Empty(faulty.Select(static sound => $"{sound}"));

        static bool IsFaulty(AudioMetrics metrics) =>
            metrics.Harshness > MaxHarshness || metrics.PeakDecibels > MaxPeak || metrics.MaxEdgeJump > MaxEdgeJump;
    }

    /// <summary>
    /// Touch sounds use the notes C, D, E, G and A, and fanfares end on C. Both are dissonant with a C sharp, so tunes must prefer C.
    /// </summary>
    [Fact]
    public void Tunes_are_in_harmony_with_touch_sounds()
    {
        const int C = 0;
        const int CSharp = 1;
        var dissonant = Tunes().Where(static tune => Count(tune.Score, CSharp) > Count(tune.Score, C));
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
        Assert.Empty(Tunes().Where(static tune => HasTripletsOverStraightChords(tune.Score)).Select(static tune => tune.Name));

        static bool HasTripletsOverStraightChords(Score score) => HasTriplets(score) && !HasJig(score);

        static bool HasTriplets(Score score) =>
            score.Parts.Exists(static part => part.Notes.Exists(static note => Math.Abs(note.Start % 1 - 2 / 3.0) < .01));

        static bool HasJig(Score score) => score.Parts.Exists(static part => part.AccompanimentStyle == "jig");
    }

    /// <summary>If this fails, change one of the tunes. Within a play set, variations of the same tune are allowed.</summary>
    [Fact]
    public void Play_sets_have_different_tunes()
    {
        const float MaxCommonFraction = .7f;
        var openings = Tunes().Select(static tune => (PlaySet: tune.Name.Split('/')[0], tune.Name, Notes: OpeningOf(tune.Score))).ToList();
        Assert.Empty(from first in openings
                     from second in openings
                     where string.CompareOrdinal(first.PlaySet, second.PlaySet) < 0
                     let commonNotes = first.Notes.Intersect(second.Notes).Count()
                     where commonNotes > MaxCommonFraction * first.Notes.Union(second.Notes).Count()
                     select $"{first.Name} and {second.Name}");

        // Returns the first twelve notes of a score's melody, with times and pitches relative to the first note.
        static List<(double Time, int Interval)> OpeningOf(Score score)
        {
            var melody =
                score.Parts.Find(static part => part is { AccompanimentStyle: null, IsStemOnly: false, Instrument.IsPercussion: false });
            if (melody?.Notes is not [var first, ..] notes) return [];
            return [.. notes.Take(12).Select(note => (Math.Round(note.Start - first.Start, 2), note.Key - first.Key))];
        }
    }

    static List<(string Name, Score Score)> Tunes() =>
        [.. TuneCatalogue.Tunes.Concat(TuneCatalogue.ActivityTunes).Select(static tune => (tune, TuneCatalogue.LoadScore(tune)))];
}
