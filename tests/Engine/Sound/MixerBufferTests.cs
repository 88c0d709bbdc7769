namespace Toybox.Engine.Tests;

public sealed class MixerBufferTests
{
    readonly Mixer mixer = new();

    public MixerBufferTests() => TestSoundLibrary.Install();

    [Fact]
    public void Change_of_volume_does_not_click_with_any_buffer_size()
    {
        var hum = new PlayingSound(Sound.GetClip("hum_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
        mixer.Add(hum.Playback);
        var recording = new Recording();
        var buffer = new float[2 * 257];

        for (int i = 0; i < 100; i++)
        {
            float volume = i % 20 < 10 ? 1 : .1f;
            hum.SetTargets(new(volume, volume), 1);
            mixer.Mix(buffer, canBlock: true);
            recording.Add(buffer);
        }

        ClickDetector.AssertHasNoClicks(recording);
    }

    [Fact]
    public void Mixing_does_not_allocate()
    {
        const int SoundCount = 12;
        for (int i = 0; i < SoundCount; i++)
        {
            Sound.Play($"{i}_loop", pitch: 1.1f);
            var sound = new PlayingSound(Sound.GetClip($"{i}_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
            sound.SetTargets(new(.1f, .1f), 1.1f);
            mixer.Add(sound.Playback);
        }
        var buffer = new float[2 * 800];
        for (int i = 0; i < 60; i++) mixer.Mix(buffer, canBlock: true);
        World.Simulate(1);

        // Sounds that another thread finishes meanwhile can allocate once.
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ => MeasureAllocatedBytes()));

        long MeasureAllocatedBytes()
        {
            long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
            World.Simulate(1);
            for (int i = 0; i < 60; i++) mixer.Mix(buffer, canBlock: false);
            return GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
        }
    }
}
