namespace Toybox.Engine.Tests;

public sealed class SoundTimingTests
{
    public SoundTimingTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sounds_have_the_same_timing_with_and_without_a_recording()
    {
        var timing = PlayAndLog();

        World.Start();
        Sound.StartRecording();
        var timingWithRecording = PlayAndLog();

        Assert.Equal(timing, timingWithRecording);
    }

    /// <summary>Plays two sounds. Returns the playback position of the first, and whether the second is playing, for each frame.</summary>
    static List<(double Position, bool IsPlaying)> PlayAndLog()
    {
        var log = new List<(double Position, bool IsPlaying)>();
        var hum = Sound.Play("hum_loop", pitch: 1.37f)!;
        Sound.Play("tone_1.5", pitch: .77f, delay: .123f);

        LogFrames(20);
        hum.IsPaused = true;
        LogFrames(20);
        hum.IsPaused = false;
        LogFrames(20);
        hum.Position = .25;
        LogFrames(140);
        return log;

        void LogFrames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                World.Step();
                log.Add((Math.Round(hum.Position, 4), Sound.IsPlaying("tone_1.5")));
            }
        }
    }
}
