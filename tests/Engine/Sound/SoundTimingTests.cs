namespace Toybox.Engine.Tests;

public sealed class SoundTimingTests
{
    // Number of frames after which a sound of 0.1 seconds has ended.
    const int MinFrames = 12;

    public SoundTimingTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sounds_have_the_same_timing_with_and_without_a_recording()
    {
        Assert.Equal(PlayAndLog(isRecorded: false), PlayAndLog(isRecorded: true));

        static List<(double Position, bool IsPlaying)> PlayAndLog(bool isRecorded)
        {
            World.Start();
            if (isRecorded) Sound.StartRecording();
            var log = new List<(double Position, bool IsPlaying)>();
            var hum = Sound.Play("hum_loop", pitch: 1.37f)!;
            Sound.Play("tone_1.5", pitch: .77f, delay: .123f);
            for (int frame = 0; frame < 200; frame++)
            {
                if (frame == 20) hum.IsPaused = true;
                if (frame == 40) hum.IsPaused = false;
                if (frame == 60) hum.Position = .25;
                World.Step();
                log.Add((Math.Round(hum.Position, 4), Sound.IsPlaying("tone_1.5")));
            }
            return log;
        }
    }

    [Fact]
    public void Sound_ends_on_time_with_an_audio_device()
    {
        SelectAudioDriver("dummy");
        World.Start(headless: false);
        Sound.Play("tone_0.1");

        for (int i = 0; i < MinFrames; i++) StepInRealTime();

        AssertSoundEnds();
    }

    [Fact]
    public void Sound_ends_on_time_without_an_audio_device()
    {
        SelectAudioDriver("no such driver");
        World.Start(headless: false);
        Sound.Play("tone_0.1");

        for (int i = 0; i < MinFrames; i++) World.Step();

        AssertSoundEnds();
    }

    static void SelectAudioDriver(string driver)
    {
        Environment.SetEnvironmentVariable("SDL_AUDIO_DRIVER", driver);
        SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_AUDIO_DRIVER, driver);
    }

    static void StepInRealTime()
    {
        World.Step();
        Thread.Sleep(17);
    }

    static void AssertSoundEnds()
    {
        // The sound is synthesised on another thread, which can take some time on a busy machine.
        const int MaxFrames = 3600;
        for (int i = MinFrames; i < MaxFrames && Sound.IsPlaying("tone_0.1"); i++) StepInRealTime();

        Assert.False(Sound.IsPlaying("tone_0.1"));
        Assert.True(Sound.Now > .1);

        World.End();
    }
}
