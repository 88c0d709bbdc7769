using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class MixTests
{
    public MixTests()
    {
        World.Start();
        Sound.Library = new TestSoundLibrary();
    }

    /// <summary>
    /// Returns the largest second difference of the samples. It is high for a click, and close to 0 for a tone of 200 Hz.
    /// </summary>
    static double MaxSecondDifference(Recording recording)
    {
        var mono = recording.ToMono().Samples;
        double max = 0;
        for (int i = 2; i < mono.Length; i++) max = Math.Max(max, Math.Abs(mono[i] - 2 * mono[i - 1] + mono[i - 2]));
        return max;
    }

    static void AssertHasNoClicks(Recording recording) => Assert.InRange(MaxSecondDifference(recording), 0, .004);

    [Fact]
    public void Changes_of_volume_pitch_and_state_do_not_click()
    {
        var hum = Sound.Play("hum_loop")!;
        World.Simulate(.1f);
        var mix = Sound.StartRecording();
        World.Simulate(2.5f);
        Sound.GetKindBus(SoundKind.Effect).Pitch = 1.3f;
        World.Simulate(1.5f);
        hum.Volume = .2f;
        World.Simulate(.1f);
        hum.IsPaused = true;
        World.Simulate(.1f);
        hum.IsPaused = false;
        World.Simulate(.1f);
        hum.Volume = 1;
        Sound.GetKindBus(SoundKind.Effect).Pitch = 0;
        World.Simulate(.1f);
        Sound.GetKindBus(SoundKind.Effect).Pitch = 1;
        World.Simulate(.1f);
        Sound.Stop("hum_loop");
        World.Simulate(.1f);
        Assert.InRange(mix.Peak, .45f, .55f);
        AssertHasNoClicks(mix);
    }

    [Fact]
    public void Loop_that_starts_at_a_high_sample_does_not_click()
    {
        float[] wave = TestSoundLibrary.Tone(1, loops: true).Samples;
        var mix = Sound.StartRecording();
        var hum = new SceneObject("Hum").Add<SoundSource>();
        hum.Clip = new("hum", new Audio([.. wave[60..], .. wave[..60]]) { Loops = true });
        hum.Loops = true;
        hum.Play();
        World.Simulate(.5f);
        Assert.InRange(mix.Peak, .45f, .55f);
        AssertHasNoClicks(mix);
    }

    [Fact]
    public void Change_of_volume_does_not_click_with_any_buffer_size()
    {
        var mixer = new Mixer();
        var hum = new PlayingSound(Sound.GetClip("hum_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
        mixer.Add(hum);
        var mix = new Recording();
        var buffer = new float[2 * 257];
        for (int i = 0; i < 100; i++)
        {
            float volume = i % 20 < 10 ? 1 : .1f;
            hum.SetTargets(volume, volume, 1);
            mixer.Mix(buffer, mayWait: true);
            mix.Add(buffer);
        }
        AssertHasNoClicks(mix);
    }

    [Fact]
    public void Total_volume_is_limited_and_the_quietest_sounds_are_suppressed()
    {
        var mix = Sound.StartRecording();
        for (int i = 0; i < 20; i++) Sound.Play($"{i}_tone_0.5", volume: i < 8 ? .1f : 1);
        World.Simulate(.3f);
        Assert.InRange(mix.Peak, .6f, .7072f);
        Assert.Equal(12, Enumerable.Range(0, 20).Count(i => !Sound.GetGroup($"{i}_tone_0.5").Sounds[0].IsSuppressed));
        Assert.True(Sound.GetGroup("0_tone_0.5").Sounds[0].IsSuppressed);
        // Suppressed sounds still end on time.
        Assert.True(Sound.IsPlaying("0_tone_0.5"));
        World.Simulate(.3f);
        Assert.False(Sound.IsPlaying("0_tone_0.5"));
    }

    [Fact]
    public void Many_sounds_are_reduced_to_a_total_loudness_but_music_is_not()
    {
        var music = Sound.Play("mus_loop")!;
        var clip = new SoundClip("cheer", TestSoundLibrary.Tone(2, loops: false)) { Power = Math.Pow(10, Sound.MaxTotalLoudness / 10) / 2 };
        PlayingSound[] crowd = [Cheer(), Cheer()];
        World.Step();
        Assert.Equal(1f, crowd[0].CurrentGain);
        Assert.Equal(1f, music.CurrentGain);
        crowd = [.. crowd, .. Enumerable.Range(0, 6).Select(_ => Cheer())];
        World.Step();
        Assert.All(crowd, sound => Assert.Equal(.5f, sound.CurrentGain, 2));
        Assert.Equal(1, music.CurrentGain);
        foreach (var sound in crowd.Skip(1)) sound.Stop();
        World.Simulate(1);
        Assert.Equal(1, crowd[0].CurrentGain);

        PlayingSound Cheer()
        {
            var sound = new PlayingSound(clip, Sound.GetKindBus(SoundKind.Effect), Sound.FrameAt(Sound.Now), loops: false);
            Sound.StartSound(sound);
            return sound;
        }
    }

    [Fact]
    public void Sound_is_synthesised_only_if_it_can_be_heard()
    {
        int synthesised = 0;
        SoundClip clip = new("tone", () =>
        {
            synthesised++;
            return TestSoundLibrary.Tone(.3, loops: false);
        }) { KnownSampleCount = Audio.ToSampleCount(.3) };
        Play();
        Assert.Equal(.3, clip.Seconds);
        Assert.Equal(0, synthesised);
        var mix = Sound.StartRecording();
        Play();
        Assert.Equal(1, synthesised);
        Assert.True(mix.Peak > .1f);

        void Play()
        {
            var sound = new PlayingSound(clip, Sound.GetKindBus(SoundKind.Effect), Sound.FrameAt(Sound.Now), loops: false);
            Sound.StartSound(sound);
            World.Simulate(.2f);
            Assert.True(sound.IsPlaying);
            World.Simulate(.2f);
            Assert.False(sound.IsPlaying);
        }
    }

    [Fact]
    public void Voice_reduces_the_volume_of_the_music_for_some_seconds()
    {
        Sound.Play("mus_loop");
        World.Simulate(.5f);
        Assert.Equal(1, MusicGain());
        Sound.Play("vo_1");
        World.Simulate(.3f);
        Assert.Equal(-4, 20 * Math.Log10(MusicGain()), .1);
        World.Simulate(1.5f);
        Assert.Equal(-4, 20 * Math.Log10(MusicGain()), .1);
        World.Simulate(4.5f);
        Assert.Equal(1, MusicGain());
        Sound.GetKindBus(SoundKind.Music).IsMuted = true;
        World.Step();
        Assert.Equal(0, MusicGain());
        Assert.True(Sound.IsPlaying("mus_loop"));

        static float MusicGain() => Sound.GetGroup("mus_loop").Sounds[0].CurrentGain;
    }

    [Fact]
    public void Ambience_is_louder_without_music()
    {
        var ambience = new SceneObject("Air").Add<SoundSource>();
        ambience.Clip = new("air", static () => TestSoundLibrary.Tone(1, loops: true), loops: true, SoundKind.Ambience);
        ambience.Loops = true;
        ambience.Play();
        World.Simulate(3.1f);
        Assert.Equal(8, AmbienceDecibels(), .1);
        var music = Sound.Play("mus_loop")!;
        World.Simulate(1.1f);
        Assert.Equal(0, AmbienceDecibels(), .1);
        music.IsPaused = true;
        World.Simulate(3.1f);
        Assert.Equal(8, AmbienceDecibels(), .1);

        static double AmbienceDecibels() => 20 * Math.Log10(Sound.Playing[0].CurrentGain);
    }

    [Fact]
    public void Second_voice_of_a_character_suppresses_the_first()
    {
        Transform target = new SceneObject("One").Transform;
        Transform other = new SceneObject("Other").Transform;
        PlayingSound laugh = Sound.Play("vo_laugh_1", target)!;
        PlayingSound hello = Sound.Play("vo_hello_1", other)!;
        World.Simulate(.2f);
        var cheer = Sound.Play("vo_cheer_1", target)!;
        Assert.True(laugh.IsSuppressed);
        Assert.False(hello.IsSuppressed);
        Assert.False(cheer.IsSuppressed);
        Assert.True(laugh.IsPlaying);
    }

    [Fact]
    public void Sounds_have_the_same_timing_with_and_without_a_recording()
    {
        Assert.Equal(PlayAndLog(isRecorded: false), PlayAndLog(isRecorded: true));

        static string PlayAndLog(bool isRecorded)
        {
            World.Start();
            if (isRecorded) Sound.StartRecording();
            string log = "";
            var hum = Sound.Play("hum_loop", pitch: 1.37f)!;
            Sound.Play("tone_1.5", pitch: .77f, delay: .123f);
            for (int frame = 0; frame < 200; frame++)
            {
                if (frame == 20) hum.IsPaused = true;
                if (frame == 40) hum.IsPaused = false;
                if (frame == 60) hum.Position = .25;
                World.Step();
                log += $"{hum.Position:0.0000} {Sound.IsPlaying("tone_1.5")} ";
            }
            return log;
        }
    }

    [Fact]
    public void Sounds_have_stereo_positions_and_are_quieter_in_the_distance()
    {
        new SceneObject("Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
        var target = new SceneObject("Thing").Transform;
        target.Position = new(15, 0, 0);
        var mix = Sound.StartRecording();
        Sound.Play("hum_loop", target);
        World.Simulate(.5f);
        Assert.True(ChannelPeak(mix, 1) > 1.3f * ChannelPeak(mix, 0));
        target.Position = new(0, 0, 300);
        World.Simulate(.2f);
        mix = Sound.StartRecording();
        World.Simulate(.5f);
        Assert.InRange(ChannelPeak(mix, 0), .01f, .15f);

        static float ChannelPeak(Recording recording, int channel)
        {
            float max = 0;
            for (int i = channel; i < recording.Samples.Length; i += 2) max = MathF.Max(max, recording.Samples[i]);
            return max;
        }
    }

    [Fact]
    public void Sound_far_off_the_screen_is_silent_and_does_not_block_the_same_sound_nearby()
    {
        new SceneObject("Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
        Transform near = new SceneObject("Near").Transform;
        Transform far = new SceneObject("Far").Transform;
        far.Position = new(80, 0, 0);
        var mix = Sound.StartRecording();
        Assert.NotNull(Sound.PlayIfIdle("hum_loop", far));
        Assert.Null(Sound.PlayIfIdle("hum_loop", far));
        World.Simulate(.3f);
        Assert.Equal(0, mix.Peak);
        Assert.NotNull(Sound.PlayIfIdle("hum_loop", near));
        Assert.Null(Sound.PlayIfIdle("hum_loop", near));
        Assert.NotSame(Sound.Play("tap", far), Sound.Play("tap", near));

        // Positions of UI are in pixels, so the same coordinates are on the screen.
        Sound.StopAll();
        World.Simulate(.2f);
        var button = new SceneObject("Button").Add<UiRect>().Transform;
        button.Position = far.Position;
        mix = Sound.StartRecording();
        Sound.Play("hum_loop", button);
        World.Simulate(.3f);
        Assert.True(mix.Peak > .05f);
    }

    [Fact]
    public void Mixing_does_not_allocate()
    {
        for (int i = 0; i < 12; i++) Sound.Play($"{i}_loop", pitch: 1.1f);
        var mixer = new Mixer();
        foreach (int i in Enumerable.Range(0, 12))
        {
            var sound = new PlayingSound(Sound.GetClip($"{i}_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
            sound.SetTargets(.1f, .1f, 1.1f);
            mixer.Add(sound);
        }
        var buffer = new float[2 * 800];
        for (int i = 0; i < 60; i++) mixer.Mix(buffer, mayWait: true);
        World.Simulate(1);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        for (int i = 0; i < 60; i++) mixer.Mix(buffer, mayWait: false);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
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
        // The sound is synthesised on another thread, which can take longer on a busy machine.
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
