using Toybox.Synth;

namespace Toybox.Engine.Tests;

public sealed class MixTests
{
    public MixTests()
    {
        World.Start();
        Sound.Library = new TestSoundLibrary();
    }

    /// <summary>The sharpest corner of a mix: a click is one, a tone of 200 Hz has none.</summary>
    static double SharpestCorner(Recording mix)
    {
        var mono = mix.ToMono().Samples;
        double most = 0;
        for (int i = 2; i < mono.Length; i++) most = Math.Max(most, Math.Abs(mono[i] - 2 * mono[i - 1] + mono[i - 2]));
        return most;
    }

    [Fact]
    public void Loops_stops_pauses_and_changes_of_volume_and_pitch_do_not_click()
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
        Assert.InRange(SharpestCorner(mix), 0, .004);
    }

    [Fact]
    public void A_loop_that_begins_in_the_middle_of_a_wave_does_not_click()
    {
        float[] wave = TestSoundLibrary.Tone(1, loops: true).Samples;
        var mix = Sound.StartRecording();
        var hum = new SceneObject("Hum").Add<SoundSource>();
        hum.Clip = new("hum", new Audio([.. wave[60..], .. wave[..60]]) { Loops = true });
        hum.Loops = true;
        hum.Play();
        World.Simulate(.5f);
        Assert.InRange(mix.Peak, .45f, .55f);
        Assert.InRange(SharpestCorner(mix), 0, .004);
    }

    [Fact]
    public void However_many_frames_a_device_asks_for_a_change_of_volume_does_not_click()
    {
        var mixer = new Mixer();
        var hum = new PlayingSound(Sound.GetClip("hum_loop"), Sound.GetKindBus(SoundKind.Effect), 0, loops: true);
        mixer.Add(hum);
        var mix = new Recording();
        var piece = new float[2 * 257];
        for (int i = 0; i < 100; i++)
        {
            float volume = i % 20 < 10 ? 1 : .1f;
            hum.SetTargets(volume, volume, 1);
            mixer.Mix(piece, mayWait: true);
            mix.Add(piece);
        }
        Assert.InRange(SharpestCorner(mix), 0, .004);
    }

    [Fact]
    public void Many_at_once_stay_below_the_limit_and_only_twelve_are_heard()
    {
        var mix = Sound.StartRecording();
        for (int i = 0; i < 20; i++) Sound.Play($"{i}_tone_0.5", volume: i < 8 ? .1f : 1);
        World.Simulate(.3f);
        Assert.InRange(mix.Peak, .6f, .7072f);
        Assert.Equal(12, Enumerable.Range(0, 20).Count(i => !Sound.GetGroup($"{i}_tone_0.5").Sounds[0].IsSuppressed));
        Assert.True(Sound.GetGroup("0_tone_0.5").Sounds[0].IsSuppressed);
        // Whoever has given way still keeps its time.
        Assert.True(Sound.IsPlaying("0_tone_0.5"));
        World.Simulate(.3f);
        Assert.False(Sound.IsPlaying("0_tone_0.5"));
    }

    [Fact]
    public void A_crowd_is_no_louder_than_a_few_and_music_stays_as_it_is()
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
    public void A_sound_is_made_again_for_those_who_listen_and_not_for_its_length()
    {
        int made = 0;
        var clip = new SoundClip("tone",
            () => { made++; return TestSoundLibrary.Tone(.3, loops: false); }) { KnownSampleCount = Audio.ToSampleCount(.3) };
        Play();
        Assert.Equal(.3, clip.Seconds);
        Assert.Equal(0, made);
        var mix = Sound.StartRecording();
        Play();
        Assert.Equal(1, made);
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
    public void Music_steps_back_for_a_voice_and_waits_whether_another_follows()
    {
        Sound.Play("mus_loop");
        World.Simulate(.5f);
        Assert.Equal(1, Loudness());
        Sound.Play("vo_1");
        World.Simulate(.3f);
        Assert.Equal(-4, 20 * Math.Log10(Loudness()), .1);
        World.Simulate(1.5f);
        Assert.Equal(-4, 20 * Math.Log10(Loudness()), .1);
        World.Simulate(4.5f);
        Assert.Equal(1, Loudness());
        Sound.GetKindBus(SoundKind.Music).IsMuted = true;
        World.Step();
        Assert.Equal(0, Loudness());
        Assert.True(Sound.IsPlaying("mus_loop"));

        static float Loudness() => Sound.GetGroup("mus_loop").Sounds[0].CurrentGain;
    }

    [Fact]
    public void The_air_of_a_place_comes_forward_where_there_is_no_music()
    {
        var air = new SceneObject("Air").Add<SoundSource>();
        air.Clip = new("air", () => TestSoundLibrary.Tone(1, loops: true), loops: true, SoundKind.Ambience);
        air.Loops = true;
        air.Play();
        World.Simulate(3.1f);
        Assert.Equal(8, Level(), .1);
        var music = Sound.Play("mus_loop")!;
        World.Simulate(1.1f);
        Assert.Equal(0, Level(), .1);
        music.IsPaused = true;
        World.Simulate(3.1f);
        Assert.Equal(8, Level(), .1);

        static double Level() => 20 * Math.Log10(Sound.Playing[0].CurrentGain);
    }

    [Fact]
    public void Nobody_says_two_things_at_once()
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
    public void Silence_and_a_recording_keep_the_same_time()
    {
        Assert.Equal(Play(false), Play(true));

        static string Play(bool isRecorded)
        {
            World.Start();
            if (isRecorded) Sound.StartRecording();
            string told = "";
            var hum = Sound.Play("hum_loop", pitch: 1.37f)!;
            Sound.Play("tone_1.5", pitch: .77f, delay: .123f);
            for (int frame = 0; frame < 200; frame++)
            {
                if (frame == 20) hum.IsPaused = true;
                if (frame == 40) hum.IsPaused = false;
                if (frame == 60) hum.Position = .25;
                World.Step();
                told += $"{hum.Position:0.0000} {Sound.IsPlaying("tone_1.5")} ";
            }
            return told;
        }
    }

    [Fact]
    public void What_is_to_the_right_is_louder_there_and_what_is_far_off_is_quiet()
    {
        new SceneObject("Eye").Add<Camera>().Transform.Position = new(0, 0, -20);
        var target = new SceneObject("Thing").Transform;
        target.Position = new(15, 0, 0);
        var mix = Sound.StartRecording();
        Sound.Play("hum_loop", target);
        World.Simulate(.5f);
        Assert.True(Side(mix, 1) > 1.3f * Side(mix, 0));
        target.Position = new(0, 0, 300);
        World.Simulate(.2f);
        mix = Sound.StartRecording();
        World.Simulate(.5f);
        Assert.InRange(Side(mix, 0), .01f, .15f);

        static float Side(Recording mix, int side)
        {
            float max = 0;
            for (int i = side; i < mix.Samples.Length; i += 2) max = MathF.Max(max, mix.Samples[i]);
            return max;
        }
    }

    [Fact]
    public void What_is_far_beside_the_picture_is_silent_and_in_the_way_of_nothing_near()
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

        // The same numbers are pixels for a button.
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
    public void A_full_mix_costs_little_and_allocates_nothing()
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
        long before = GC.GetAllocatedBytesForCurrentThread();
        World.Simulate(1);
        for (int i = 0; i < 60; i++) mixer.Mix(buffer, mayWait: false);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData("dummy", true)]
    [InlineData("no such driver", false)]
    public void With_a_device_or_without_one_time_goes_on(string driver, bool hasDevice)
    {
        Environment.SetEnvironmentVariable("SDL_AUDIO_DRIVER", driver);
        SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_AUDIO_DRIVER, driver);
        World.Start(headless: false);
        Sound.Play("tone_0.1");
        // The tone is made on another core, which a busy machine may be slow to find.
        for (int i = 0; i < 3600 && (i < 12 || Sound.IsPlaying("tone_0.1")); i++)
        {
            World.Step();
            if (hasDevice || i >= 12) Thread.Sleep(17);
        }
        Assert.False(Sound.IsPlaying("tone_0.1"));
        Assert.True(Sound.Now > .1);
        World.End();
    }
}
