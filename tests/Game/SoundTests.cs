using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests() => AppSetup.Initialise();

    public void Dispose() => World.End();

    /// <summary>If this fails, change one of the two, or say by Means that they are the same thing.</summary>
    [Fact]
    public void What_a_child_calls_by_another_name_sounds_different()
    {
        Scenes.ResolveAllLazy();
        Assert.Empty(SimilarSounds.Find());
    }

    [Theory]
    [InlineData("sfx_beee_gloopy_honey")]
    [InlineData("mus_teacups_celebration")]
    public void A_splat_and_a_fanfare_come_to_an_end(string name)
    {
        Scenes.ResolveAllLazy();
        Assert.False(Sound.Library.TraitsOf(name).Loops);
    }

    [Fact]
    public void Nothing_is_harsh_or_clicks_at_its_ends()
    {
        Scenes.ResolveAllLazy();
        Assert.Empty(SimilarSounds.NamesOf(static _ => true).AsParallel()
            .Select(static name => (name, AudioMetrics.Of(RecipeBook.Synthesise(name))))
            .Where(static sound => sound.Item2.Harshness > -15 || sound.Item2.Peak > -3 || sound.Item2.MaxEdgeJump > .02)
            .Select(static sound => $"{sound}"));
    }

    /// <summary>Whatever rings at a touch plays C D E G A, and fanfares end in C. Against a c sharp both are sour.</summary>
    [Fact]
    public void Bells_and_fanfares_go_with_every_tune()
    {
        Assert.Empty(Tunes().Where(static tune => Count(tune.Score, 1) > Count(tune.Score, 0)).Select(static tune => tune.Name));

        static int Count(Score score, int key) => score.Parts.Where(static part => part.Instrument.Name != "drums")
            .Sum(part => part.Notes.Count(note => note.Key % 12 == key));
    }

    /// <summary>If it fails, a melody has three notes to a beat, or to a bar of four: write "beats 3", or a jig of chords.</summary>
    [Fact]
    public void Melody_and_chords_share_one_pulse()
    {
        Assert.Empty(Tunes().Where(static tune => tune.Score.Parts.TrueForAll(static part => part.Style != "jig")
            && tune.Score.Parts.Exists(static part => part.Notes.Exists(static note => Math.Abs(note.Start % 1 - 2 / 3.0) < .01)))
            .Select(static tune => tune.Name));
    }

    /// <summary>If this fails, give one of the two a tune of its own. Within a set the same tune may come back, slower or softer.</summary>
    [Fact]
    public void Two_play_sets_never_begin_with_the_same_tune()
    {
        var openings = Tunes().Select(static tune => (Set: tune.Name.Split('/')[0], tune.Name, Notes: Opening(tune.Score))).ToList();
        Assert.Empty(from one in openings from other in openings
            where string.CompareOrdinal(one.Set, other.Set) < 0
                && one.Notes.Intersect(other.Notes).Count() > .7 * one.Notes.Union(other.Notes).Count()
            select $"{one.Name} and {other.Name}");

        // The first twelve notes of the leading part, in whatever key.
        static List<(double, int)> Opening(Score score) =>
            score.Parts.Find(static part => part.Style == "" && part.Instrument.Name != "drums")?.Notes is [var first, ..] notes
                ? [.. notes.Take(12).Select(note => (Math.Round(note.Start - first.Start, 2), note.Key - first.Key))] : [];
    }

    static List<(string Name, Score Score)> Tunes()
    {
        Scenes.ResolveAllLazy();
        return [.. TuneCatalogue.Tunes.Concat(TuneCatalogue.PlaySetTunes).Select(static tune => (tune, TuneCatalogue.Score(tune)))];
    }
}
