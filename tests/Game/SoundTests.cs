using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Game.Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests() => WholeApp.Install();

    public void Dispose() => World.End();

    /// <summary>If this fails, change one of the two, or say by Means that they are the same thing.</summary>
    [Fact]
    public void What_a_child_calls_by_another_name_sounds_different()
    {
        Scenes.KeepPromises();
        Assert.Empty(SoundTwins.Find());
    }

    [Fact]
    public void Nothing_is_harsh_or_clicks_at_its_ends()
    {
        Scenes.KeepPromises();
        Assert.Empty(SoundTwins.NamesOf(static line => line.Kind != SoundKind.Place).AsParallel()
            .Select(static name => (name, Measure.Of(RecipeBook.Make(name))))
            .Where(static sound => sound.Item2.Harsh > -15 || sound.Item2.Peak > -3 || sound.Item2.Edge > .02)
            .Select(static sound => $"{sound}"));
    }
}
