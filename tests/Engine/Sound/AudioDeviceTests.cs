using static SDL.SDL3;

namespace Toybox.Engine.Tests;

/// <summary>Tests for sound playback with and without an audio device.</summary>
public sealed class AudioDeviceTests : IDisposable
{
    const string DriverVariable = "SDL_AUDIO_DRIVER";
    const string TestSound = "tone_0.1";
    const double TestSoundSeconds = .1;

    // Minimum number of frames to simulate, which last longer than the test sound.
    const int MinFrames = 12;

    readonly string? originalDriver = Environment.GetEnvironmentVariable(DriverVariable);

    public AudioDeviceTests() => TestSoundLibrary.Install();

    public void Dispose()
    {
        World.End();
        Environment.SetEnvironmentVariable(DriverVariable, originalDriver);
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
    }

    [Fact]
    public void Sound_ends_on_time_with_an_audio_device()
    {
        StartWithDriver("dummy");
        Sound.Play(TestSound);

        for (int i = 0; i < MinFrames; i++) StepInRealTime();
        WaitForEndOfSound();

        Assert.False(Sound.IsPlaying(TestSound));
        Assert.True(Sound.Now > TestSoundSeconds);
    }

    [Fact]
    public void Sound_ends_on_time_without_an_audio_device()
    {
        StartWithDriver("no such driver");
        Sound.Play(TestSound);

        for (int i = 0; i < MinFrames; i++) World.Step();
        WaitForEndOfSound();

        Assert.False(Sound.IsPlaying(TestSound));
        Assert.True(Sound.Now > TestSoundSeconds);
    }

    static void StartWithDriver(string driver)
    {
        Environment.SetEnvironmentVariable(DriverVariable, driver);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        World.Start(headless: false);
    }

    /// <summary>
    /// Waits until the test sound has ended. It is synthesised on another thread, which can take a while on a busy machine.
    /// </summary>
    static void WaitForEndOfSound()
    {
        const int MaxFrames = 3600;
        for (int i = MinFrames; i < MaxFrames && Sound.IsPlaying(TestSound); i++) StepInRealTime();
    }

    static void StepInRealTime()
    {
        World.Step();
        Thread.Sleep(17);
    }
}
