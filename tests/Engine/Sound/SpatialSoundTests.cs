namespace Toybox.Engine.Tests;

public sealed class SpatialSoundTests
{
    public SpatialSoundTests()
    {
        TestSoundLibrary.Install();
        new SceneObject(name: "Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
    }

    [Fact]
    public void Sounds_have_stereo_positions_and_are_quieter_in_the_distance()
    {
        const int Left = 0;
        const int Right = 1;
        var source = new SceneObject(name: "Source").Transform;

        source.Position = new(15, 0, 0);
        var recording = Sound.StartRecording();
        Sound.Play("hum_loop", source);
        World.Simulate(.5f);
        Assert.True(GetChannelPeak(recording, Right) > 1.3f * GetChannelPeak(recording, Left));

        source.Position = new(0, 0, 300);
        World.Simulate(.2f);
        recording = Sound.StartRecording();
        World.Simulate(.5f);
        Assert.InRange(GetChannelPeak(recording, Left), .01f, .15f);

        static float GetChannelPeak(Recording recording, int channel)
        {
            float max = 0;
            for (int i = channel; i < recording.Samples.Length; i += 2) max = MathF.Max(max, recording.Samples[i]);
            return max;
        }
    }

    [Fact]
    public void Positions_of_user_interface_are_in_pixels()
    {
        var button = new SceneObject(name: "Button").Add<UiRect>().Transform;
        button.Position = new(80, 0, 0);
        var recording = Sound.StartRecording();

        Sound.Play("hum_loop", button);
        World.Simulate(.3f);

        Assert.True(recording.Peak > .05f);
    }
}
