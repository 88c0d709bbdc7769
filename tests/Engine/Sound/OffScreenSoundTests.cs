namespace Toybox.Engine.Tests;

public sealed class OffScreenSoundTests
{
    public OffScreenSoundTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sound_far_off_the_screen_is_silent_and_does_not_block_the_same_sound_nearby()
    {
        new SceneObject(name: "Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
        Transform near = new SceneObject(name: "Near").Transform;
        Transform far = new SceneObject(name: "Far").Transform;
        far.Position = new(80, 0, 0);
        var recording = Sound.StartRecording();

        Assert.NotNull(Sound.PlayIfIdle("hum_loop", far));
        Assert.Null(Sound.PlayIfIdle("hum_loop", far));

        World.Simulate(.3f);
        Assert.Equal(0, recording.Peak);

        Assert.NotNull(Sound.PlayIfIdle("hum_loop", near));
        Assert.Null(Sound.PlayIfIdle("hum_loop", near));
        Assert.NotSame(Sound.Play("tap", far), Sound.Play("tap", near));
    }
}
