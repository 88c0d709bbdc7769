using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class TuneVarietyTests
{
    /// <summary>If this fails, change one of the tunes. Within a play set, variations of the same tune are allowed.</summary>
    [Fact]
    public void Play_sets_have_different_tunes()
    {
        const float MaxCommonFraction = .7f;
        var openings = AppTunes.Load()
            .Select(static tune => (PlaySet: tune.Name.Split('/')[0], tune.Name, Notes: OpeningOf(tune.Score))).ToList();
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
}
