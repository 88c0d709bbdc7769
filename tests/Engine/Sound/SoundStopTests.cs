namespace Toybox.Engine.Tests;

public sealed class SoundStopTests
{
    public SoundStopTests() => TestSoundLibrary.Install();

    [Fact]
    public void Stop_ends_all_sounds_of_a_group_or_those_of_one_object()
    {
        Transform first = new SceneObject(name: "Here").Transform;
        Transform second = new SceneObject(name: "There").Transform;
        Sound.Play("hum_loop", first);
        Sound.Play("hum_loop", second);

        World.Simulate(3);
        Sound.Stop("hum_loop", first);
        Assert.True(Sound.IsPlaying("hum_loop"));

        Sound.Stop("hum_loop");
        Assert.False(Sound.IsPlaying("hum_loop"));

        Sound.Stop("never heard of");
    }

    [Fact]
    public void Fade_out_that_is_requested_every_frame_ends_on_time()
    {
        Sound.Play("hum_loop");

        RequestFadeOut(frames: 45);
        Assert.True(Sound.IsPlaying("hum_loop"));

        RequestFadeOut(frames: 17);
        Assert.False(Sound.IsPlaying("hum_loop"));

        static void RequestFadeOut(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Sound.FadeOut("hum_loop", seconds: 1);
                World.Step();
            }
        }
    }
}
