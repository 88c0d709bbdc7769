using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class MixerTests
{
    public MixerTests()
    {
        World.Start();
        Sound.Library = new TestSoundLibrary();
    }

    /// <summary>
    /// Returns the largest second difference between the samples of a recording. It is high if there is a click, and close to 0 for a tone
    /// of 200 Hz.
    /// </summary>
    static double MaxSecondDifference(Recording recording)
    {
        var samples = recording.ToMono().Samples;
        double max = 0;
        for (int i = 2; i < samples.Length; i++) max = Math.Max(max, Math.Abs(samples[i] - 2 * samples[i - 1] + samples[i - 2]));
        return max;
    }

    static void AssertHasNoClicks(Recording recording) => Assert.InRange(MaxSecondDifference(recording), 0, .004);

    static PlayingSound StartEffect(SoundClip clip)
    {
        var sound = new PlayingSound(clip, Sound.GetKindBus(SoundKind.Effect), Sound.FrameAt(Sound.Now), loops: false);
        Sound.StartSound(sound);
        return sound;
    }

    [Fact]
    public void Changes_of_volume_pitch_and_state_do_not_click()
    {
        var effects = Sound.GetKindBus(SoundKind.Effect);
        var hum = Sound.Play("hum_loop")!;
        World.Simulate(.1f);
        var recording = Sound.StartRecording();
        World.Simulate(2.5f);

        effects.Pitch = 1.3f;
        World.Simulate(1.5f);

        hum.Volume = .2f;
        World.Simulate(.1f);

        hum.IsPaused = true;
        World.Simulate(.1f);

        hum.IsPaused = false;
        World.Simulate(.1f);

        hum.Volume = 1;
        effects.Pitch = 0;
        World.Simulate(.1f);

        effects.Pitch = 1;
        World.Simulate(.1f);

        Sound.Stop("hum_loop");
        World.Simulate(.1f);

        Assert.InRange(recording.Peak, .45f, .55f);
        AssertHasNoClicks(recording);
    }

    [Fact]
    public void Loop_that_starts_at_a_high_sample_does_not_click()
    {
        const int Start = 60;
        float[] wave = TestSoundLibrary.Tone(seconds: 1, loops: true).Samples;
        var recording = Sound.StartRecording();
        var hum = new SceneObject(name: "Hum").Add<SoundSource>();
        hum.Clip = new("hum", new Audio([.. wave[Start..], .. wave[..Start]]) { Loops = true });
        hum.Loops = true;

        hum.Play();
        World.Simulate(.5f);

        Assert.InRange(recording.Peak, .45f, .55f);
        AssertHasNoClicks(recording);
    }

    [Fact]
    public void Change_of_volume_does_not_click_with_any_buffer_size()
    {
        var mixer = new Mixer();
        var hum = new PlayingSound(Sound.GetClip("hum_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
        mixer.Add(hum);
        var recording = new Recording();
        var buffer = new float[2 * 257];

        for (int i = 0; i < 100; i++)
        {
            float volume = i % 20 < 10 ? 1 : .1f;
            hum.SetTargets(new(volume, volume), 1);
            mixer.Mix(buffer, canBlock: true);
            recording.Add(buffer);
        }

        AssertHasNoClicks(recording);
    }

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
        var cheer = new SoundClip("cheer", TestSoundLibrary.Tone(seconds: 2, loops: false)) { Power = maxPower / 2 };
        var music = Sound.Play("mus_loop")!;
        List<PlayingSound> crowd = [StartEffect(cheer), StartEffect(cheer)];
        World.Step();
        Assert.Equal(1f, crowd[0].CurrentGain);
        Assert.Equal(1f, music.CurrentGain);

        while (crowd.Count < 8) crowd.Add(StartEffect(cheer));
        World.Step();
        Assert.All(crowd, static sound => Assert.Equal(.5f, sound.CurrentGain, 2));
        Assert.Equal(1, music.CurrentGain);

        foreach (var sound in crowd.Skip(1)) sound.Stop();
        World.Simulate(1);
        Assert.Equal(1, crowd[0].CurrentGain);
    }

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
            return TestSoundLibrary.Tone(seconds: .3, loops: false);
        }

        void PlayToEnd()
        {
            var sound = StartEffect(clip);
            World.Simulate(.2f);
            Assert.True(sound.IsPlaying);
            World.Simulate(.2f);
            Assert.False(sound.IsPlaying);
        }
    }

    [Fact]
    public void Voice_reduces_the_volume_of_the_music_for_some_seconds()
    {
        var music = Sound.Play("mus_loop")!;
        World.Simulate(.5f);
        Assert.Equal(1, music.CurrentGain);

        Sound.Play("vo_1");
        World.Simulate(.3f);
        Assert.Equal(-4, ToDecibels(music.CurrentGain), .1);

        World.Simulate(1.5f);
        Assert.Equal(-4, ToDecibels(music.CurrentGain), .1);

        World.Simulate(4.5f);
        Assert.Equal(1, music.CurrentGain);
    }

    [Fact]
    public void Muted_music_continues_silently()
    {
        var music = Sound.Play("mus_loop")!;

        Sound.GetKindBus(SoundKind.Music).IsMuted = true;
        World.Step();

        Assert.Equal(0, music.CurrentGain);
        Assert.True(music.IsPlaying);
    }

    static double ToDecibels(float gain) => 20 * Math.Log10(gain);

    [Fact]
    public void Ambience_is_louder_without_music()
    {
        var source = new SceneObject(name: "Air").Add<SoundSource>();
        source.Clip = new("air", static () => TestSoundLibrary.Tone(seconds: 1, loops: true), loops: true, SoundKind.Ambience);
        source.Loops = true;
        source.Play();
        var ambience = Sound.Playing[0];
        World.Simulate(3.1f);
        Assert.Equal(8, ToDecibels(ambience.CurrentGain), .1);

        var music = Sound.Play("mus_loop")!;
        World.Simulate(1.1f);
        Assert.Equal(0, ToDecibels(ambience.CurrentGain), .1);

        music.IsPaused = true;
        World.Simulate(3.1f);
        Assert.Equal(8, ToDecibels(ambience.CurrentGain), .1);
    }

    [Fact]
    public void Second_voice_of_a_character_suppresses_the_first()
    {
        Transform speaker = new SceneObject(name: "Speaker").Transform;
        Transform otherSpeaker = new SceneObject(name: "Other speaker").Transform;
        PlayingSound laugh = Sound.Play("vo_laugh_1", speaker)!;
        PlayingSound hello = Sound.Play("vo_hello_1", otherSpeaker)!;
        World.Simulate(.2f);

        PlayingSound cheer = Sound.Play("vo_cheer_1", speaker)!;

        Assert.True(laugh.IsSilencedByOthers);
        Assert.False(hello.IsSilencedByOthers);
        Assert.False(cheer.IsSilencedByOthers);
        Assert.True(laugh.IsPlaying);
    }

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
    public void Sounds_have_stereo_positions_and_are_quieter_in_the_distance()
    {
        const int Left = 0;
        const int Right = 1;
        new SceneObject(name: "Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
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

    [Fact]
    public void Positions_of_user_interface_are_in_pixels()
    {
        new SceneObject(name: "Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
        var button = new SceneObject(name: "Button").Add<UiRect>().Transform;
        button.Position = new(80, 0, 0);
        var recording = Sound.StartRecording();

        Sound.Play("hum_loop", button);
        World.Simulate(.3f);

        Assert.True(recording.Peak > .05f);
    }

    [Fact]
    public void Mixing_does_not_allocate()
    {
        const int SoundCount = 12;
        var mixer = new Mixer();
        for (int i = 0; i < SoundCount; i++)
        {
            Sound.Play($"{i}_loop", pitch: 1.1f);
            var sound = new PlayingSound(Sound.GetClip($"{i}_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
            sound.SetTargets(new(.1f, .1f), 1.1f);
            mixer.Add(sound);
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

    [Theory]
    [InlineData("dummy", true)]
    [InlineData("no such driver", false)]
    public void Sounds_end_on_time_with_and_without_an_audio_device(string driver, bool hasDevice)
    {
        Environment.SetEnvironmentVariable("SDL_AUDIO_DRIVER", driver);
        SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_AUDIO_DRIVER, driver);

        World.Start(headless: false);
        Sound.Play("tone_0.1");
        // The sound is synthesised on another thread, which can take some time on a busy machine.
        const int MinFrames = 12;
        const int MaxFrames = 3600;
        for (int i = 0; i < MaxFrames && (i < MinFrames || Sound.IsPlaying("tone_0.1")); i++)
        {
            World.Step();
            if (hasDevice || i >= MinFrames) Thread.Sleep(17);
        }

        Assert.False(Sound.IsPlaying("tone_0.1"));
        Assert.True(Sound.Now > .1);

        World.End();
    }
}
