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
}
