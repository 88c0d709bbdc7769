namespace Toybox.Engine.Tests;

public sealed class MixerBufferTests
{
    const int Channels = 2;

    readonly Mixer mixer = new();

    public MixerBufferTests() => TestSoundLibrary.Install();

    static IEnumerable<string> LoopNames => Enumerable.Range(0, 12).Select(static i => $"{i}_loop");

    [Fact]
    public void Change_of_volume_does_not_click_with_any_buffer_size()
    {
        const int OddBufferFrames = 257;
        const int BuffersPerVolume = 10;
        var hum = AddToMixer("hum_loop");
        var recording = new Recording();
        var buffer = new float[Channels * OddBufferFrames];

        for (int i = 0; i < 100; i++)
        {
            bool isLoud = i / BuffersPerVolume % 2 == 0;
            float volume = isLoud ? 1 : .1f;
            hum.SetTargets(new(volume, volume), 1);
            mixer.Mix(buffer, canBlock: true);
            recording.Add(buffer);
        }

        ClickDetector.AssertHasNoClicks(recording);
    }

    [Fact]
    public void Playing_sounds_do_not_allocate()
    {
        foreach (string name in LoopNames) Sound.Play(name, pitch: 1.1f);
        World.Simulate(1);

        AssertDoesNotAllocate(static () => World.Simulate(1));
    }

    [Fact]
    public void Mixer_does_not_allocate()
    {
        const int BufferFrames = 800;
        foreach (string name in LoopNames) AddToMixer(name).SetTargets(new(.1f, .1f), 1.1f);
        var buffer = new float[Channels * BufferFrames];
        for (int i = 0; i < 60; i++) mixer.Mix(buffer, canBlock: true);

        AssertDoesNotAllocate(() =>
        {
            for (int i = 0; i < 60; i++) mixer.Mix(buffer, canBlock: false);
        });
    }

    PlayingSound AddToMixer(string name)
    {
        var sound = new PlayingSound(Sound.GetClip(name), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
        mixer.Add(sound.Playback);
        return sound;
    }

    /// <summary>
    /// Asserts that an action does not allocate memory. Takes the best of three attempts, because another thread may finish a sound at the
    /// same time and cause a single allocation.
    /// </summary>
    static void AssertDoesNotAllocate(Action action)
    {
        const int Attempts = 3;
        long minAllocatedBytes = long.MaxValue;
        for (int i = 0; i < Attempts; i++)
        {
            long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
            action();
            minAllocatedBytes = Math.Min(minAllocatedBytes, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
        }
        Assert.Equal(0, minAllocatedBytes);
    }
}
