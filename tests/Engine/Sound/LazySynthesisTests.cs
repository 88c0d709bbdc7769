using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class LazySynthesisTests
{
    public LazySynthesisTests() => TestSoundLibrary.Install();

    [Fact]
    public void Sound_is_synthesised_only_if_it_can_be_heard()
    {
        int synthesisCount = 0;
        var clip = new SoundClip("tone", Synthesise) { KnownSampleCount = Audio.ToSampleCount(.3) };

        PlayToEnd();
        Assert.Equal(.3, clip.Seconds);
        Assert.Equal(0, synthesisCount);

        var recording = Sound.StartRecording();
        PlayToEnd();
        Assert.Equal(1, synthesisCount);
        Assert.True(recording.Peak > .1f);

        Audio Synthesise()
        {
            synthesisCount++;
            return TestSoundLibrary.SynthesiseTone(seconds: .3, loops: false);
        }

        void PlayToEnd()
        {
            var sound = clip.PlayAsEffect();
            World.Simulate(.2f);
            Assert.True(sound.IsPlaying);
            World.Simulate(.2f);
            Assert.False(sound.IsPlaying);
        }
    }
}
