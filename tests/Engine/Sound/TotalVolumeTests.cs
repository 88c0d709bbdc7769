namespace Toybox.Engine.Tests;

public sealed class TotalVolumeTests
{
    public TotalVolumeTests() => TestSoundLibrary.Install();

    [Fact]
    public void Total_volume_is_limited_and_the_quietest_sounds_are_suppressed()
    {
        const int QuietSounds = 8;
        const int LoudSounds = 12;
        var recording = Sound.StartRecording();
        var quiet = Enumerable.Range(0, QuietSounds).Select(i => Sound.Play($"quiet{i}_tone_0.5", volume: .1f)!).ToList();
        var loud = Enumerable.Range(0, LoudSounds).Select(i => Sound.Play($"loud{i}_tone_0.5")!).ToList();

        World.Simulate(.3f);
        Assert.InRange(recording.Peak, .6f, .7072f);
        Assert.All(quiet, static sound => Assert.True(sound.IsSilencedByOthers));
        Assert.All(loud, static sound => Assert.False(sound.IsSilencedByOthers));

        // Suppressed sounds still end on time.
        Assert.True(quiet[0].IsPlaying);

        World.Simulate(.3f);
        Assert.False(quiet[0].IsPlaying);
    }

    [Fact]
    public void Many_sounds_are_reduced_to_a_total_loudness_but_music_is_not()
    {
        double maxPower = Math.Pow(10, Sound.MaxTotalLoudness / 10);
        var cheer = new SoundClip("cheer", TestSoundLibrary.SynthesiseTone(seconds: 2, loops: false)) { Power = maxPower / 2 };
        var music = Sound.Play("mus_loop")!;
        List<PlayingSound> crowd = [cheer.PlayAsEffect(), cheer.PlayAsEffect()];
        World.Step();
        Assert.Equal(1f, crowd[0].CurrentGain);
        Assert.Equal(1f, music.CurrentGain);

        while (crowd.Count < 8) crowd.Add(cheer.PlayAsEffect());
        World.Step();
        Assert.All(crowd, static sound => Assert.Equal(.5f, sound.CurrentGain, 2));
        Assert.Equal(1, music.CurrentGain);

        foreach (var sound in crowd.Skip(1)) sound.Stop();
        World.Simulate(1);
        Assert.Equal(1, crowd[0].CurrentGain);
    }
}
