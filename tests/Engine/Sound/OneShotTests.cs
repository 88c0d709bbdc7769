namespace Toybox.Engine.Tests;

public sealed class OneShotTests
{
    readonly SoundSource source;

    public OneShotTests()
    {
        World.Start();
        source = new SceneObject(name: "Source").Add<SoundSource>();
    }

    [Fact]
    public void Source_plays_until_its_last_one_shot_ends()
    {
        source.PlayOneShot(TestSoundLibrary.CreateTone(.3));
        World.Simulate(.1f);
        source.PlayOneShot(TestSoundLibrary.CreateTone(.3));
        World.Simulate(.25f);
        Assert.True(source.IsPlaying);

        World.Simulate(.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Copied_source_is_silent()
    {
        source.PlayOneShot(TestSoundLibrary.CreateTone(.3));
        World.Simulate(.1f);

        Assert.False(source.Object.Copy().Get<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void Repeated_one_shots_use_all_takes_in_turn()
    {
        Sound.Library = new TestSoundLibrary();
        var pop = Sound.GetClip("pop");
        for (int i = 0; i < 4; i++)
        {
            source.PlayOneShot(pop);
            World.Simulate(.1f);
        }
        var played = Sound.Playing.Select(static sound => sound.Clip).ToList();

        Assert.Equal(pop, played[0]);
        Assert.Equal(pop, played[3]);
        Assert.Equal(3, played.Distinct().Count());
    }
}
