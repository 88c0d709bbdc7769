namespace Toybox.Engine.Tests;

public sealed class SoundSourceTests
{
    readonly SoundSource source;

    public SoundSourceTests()
    {
        World.Start();
        source = new SceneObject(name: "Source").Add<SoundSource>();
    }

    [Fact]
    public void Source_can_be_paused_and_continues_at_the_same_position()
    {
        source.Clip = TestSoundLibrary.CreateTone(1);
        source.Play();
        World.Simulate(.5f);

        source.Pause();
        World.Simulate(2);
        Assert.False(source.IsPlaying);
        Assert.Equal(.5f, source.Position);

        source.Play();
        World.Simulate(.4f);
        Assert.Equal(.9f, source.Position, 4);

        World.Simulate(.2f);
        Assert.False(source.IsPlaying);
        Assert.Equal(0f, source.Position);
    }

    [Fact]
    public void Source_can_start_at_any_position()
    {
        source.Clip = TestSoundLibrary.CreateTone(1);
        source.Position = .8f;

        source.Play();
        World.Simulate(.1f);
        Assert.True(source.IsPlaying);

        World.Simulate(.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Inactive_source_is_silent()
    {
        source.Clip = TestSoundLibrary.CreateTone(1);
        source.Play();
        source.PlayOneShot(TestSoundLibrary.CreateTone(2));

        source.Object.IsActive = false;
        Assert.False(source.IsPlaying);

        source.Play();
        Assert.False(source.IsPlaying);
    }
}
