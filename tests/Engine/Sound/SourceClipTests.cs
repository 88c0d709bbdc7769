namespace Toybox.Engine.Tests;

public sealed class SourceClipTests
{
    readonly SoundSource source;

    public SourceClipTests()
    {
        World.Start();
        source = new SceneObject(name: "Source").Add<SoundSource>();
    }

    [Fact]
    public void Changing_the_clip_stops_the_source_but_not_its_one_shots()
    {
        source.Loops = true;
        source.Clip = TestSoundLibrary.CreateTone(1);
        source.Play();
        World.Simulate(3);
        Assert.True(source.IsPlaying);

        source.Clip = TestSoundLibrary.CreateTone(1);
        Assert.False(source.IsPlaying);

        source.PlayOneShot(TestSoundLibrary.CreateTone(2));
        source.Clip = TestSoundLibrary.CreateTone(1);
        Assert.True(source.IsPlaying);
    }

    [Theory]
    [InlineData("hum_loop", .6f)]
    [InlineData("mus_loop", .2f)]
    public void Playing_again_restarts_music_but_not_an_effect_loop(string clip, float position)
    {
        Sound.Library = new TestSoundLibrary();
        source.Clip = Sound.GetClip(clip);
        source.Loops = true;
        source.Play();

        World.Simulate(.4f);
        source.Play();
        World.Simulate(.2f);

        Assert.Equal(position, source.Position, 4);
    }
}
