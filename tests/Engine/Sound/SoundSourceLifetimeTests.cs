namespace Toybox.Engine.Tests;

/// <summary>Tests for sounds whose object or scene is destroyed while they are playing.</summary>
public sealed class SoundSourceLifetimeTests
{
    sealed class TestScene : Scene
    {
        protected override void Build() => Add("Source");
    }

    public SoundSourceLifetimeTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sounds_stop_with_their_scene()
    {
        var scene = Scenes.Open(new TestScene());
        Sound.Play("hum_loop");
        Sound.Play("tone_5", scene.Find("Source")!.Transform);
        Scenes.Open(new TestScene(), isAdditive: true);
        World.Simulate(.1f);
        Assert.True(Sound.IsPlaying("hum_loop"));

        Scenes.Unload(scene);
        World.Step();

        Assert.False(Sound.IsPlaying("hum_loop"));
        Assert.False(Sound.IsPlaying("tone_5"));
    }

    [Fact]
    public void Only_loops_stop_with_their_object()
    {
        var source = new SceneObject(name: "Source");
        Sound.Play("hum_loop", source.Transform);
        Sound.Play("tone_4", source.Transform);

        source.Destroy();
        World.Simulate(.1f);

        Assert.False(Sound.IsPlaying("hum_loop"));
        Assert.True(Sound.IsPlaying("tone_4"));
    }
}
