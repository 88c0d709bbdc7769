namespace Toybox.Engine.Tests;

public sealed class VoiceLimiterTests
{
    public VoiceLimiterTests()
    {
        World.Start();
        Sound.Library = new TestSoundLibrary();
    }

    static void Tap()
    {
        Pointers.Press(0, new(5, 5));
        World.Step();
        Pointers.Release(0);
    }

    [Fact]
    public void Repeated_voice_is_played_rarely_and_more_quietly_until_the_next_touch()
    {
        var audibleVoices = new List<(int Second, float Gain)>();
        for (int second = 0; second < 90; second += 8)
        {
            var voice = Sound.Play("vo_1")!;
            World.Simulate(.9f);
            if (voice.CurrentGain > 0) audibleVoices.Add((second, voice.CurrentGain));
            Assert.True(voice.IsPlaying);

            World.Simulate(.2f);
            Assert.False(voice.IsPlaying);

            World.Simulate(6.9f);
        }
        Assert.Equal([0, 32, 64], audibleVoices.Select(static voice => voice.Second));
        Assert.Equal(1, audibleVoices[0].Gain);
        Assert.True(audibleVoices[1].Gain < .8f);
        Assert.True(audibleVoices[2].Gain < audibleVoices[1].Gain);
    }

    [Fact]
    public void Voice_after_a_touch_has_full_volume_even_if_it_was_muted()
    {
        Sound.Play("vo_2");
        World.Simulate(5);
        Assert.Equal(0, Sound.Play("vo_2")!.CurrentGain);

        World.Simulate(.5f);
        Assert.Null(Sound.PlayIfIdle("vo_2"));

        Tap();
        Assert.False(Sound.IsPlaying("vo_2"));

        var response = Sound.PlayIfIdle("vo_2")!;
        World.Step();
        Assert.Equal(1, response.CurrentGain);

        World.Simulate(3);
        Assert.Equal(1, Sound.Play("vo_2")!.CurrentGain);
    }

    /// <summary>Once a second for a minute, plays a different voice and the same knock. Returns the last knock.</summary>
    static PlayingSound PlayForOneMinute(SoundStatistics statistics)
    {
        PlayingSound? lastKnock = null;
        for (int second = 0; second < 60; second++)
        {
            Sound.Play($"vo{second}_0.5");
            lastKnock = Sound.Play("knock_0.5");
            for (int frame = 0; frame < 60; frame++)
            {
                World.Step();
                statistics.Update();
            }
        }
        return lastKnock!;
    }

    [Fact]
    public void At_most_six_voices_are_played_per_minute()
    {
        var statistics = new SoundStatistics();

        PlayForOneMinute(statistics);

        Assert.InRange(statistics.Voices, 4, 6);
    }

    [Fact]
    public void Repeated_effect_becomes_quieter_but_is_always_played()
    {
        var statistics = new SoundStatistics();

        var lastKnock = PlayForOneMinute(statistics);

        Assert.Equal(60, statistics.Heard.First().Count);
        Assert.InRange(lastKnock.CurrentGain, .1f, .5f);
    }

    [Fact]
    public void Repeated_notes_with_different_numbers_become_quieter()
    {
        PlayingSound? lastNote = null;
        for (int i = 0; i < 10; i++)
        {
            lastNote = Sound.Play($"note_{1 + i % 4}");
            World.Simulate(8);
        }
        Assert.InRange(lastNote!.LimiterGain, .1f, .5f);
    }

    [Theory]
    [InlineData(5, 30, .1f, .5f)]
    [InlineData(1, 40, 1, 1)]
    public void Repeated_sounds_become_quieter_unless_they_are_rare(int knocksInSeries, float pause, float minGain, float maxGain)
    {
        PlayingSound? lastKnock = null;
        for (int series = 0; series < 4; series++)
        {
            World.Simulate(pause);
            for (int i = 0; i < knocksInSeries; i++)
            {
                lastKnock = Sound.Play("knock_0.5");
                World.Simulate(1);
            }
        }
        Assert.InRange(lastKnock!.LimiterGain, minGain, maxGain);
    }

    [Fact]
    public void Repeated_small_talk_is_quiet_except_after_a_touch()
    {
        Transform first = new SceneObject(name: "First character").Transform;
        Transform second = new SceneObject(name: "Second character").Transform;

        Tap();
        World.Simulate(.5f);
        Assert.Equal(1, Talk(first).LimiterGain);
        Assert.Equal(.4f, Talk(second).LimiterGain);

        Tap();
        Assert.Equal(1, Talk(second).LimiterGain);
    }

    [Fact]
    public void Repeated_small_talk_does_not_interrupt_another_voice_of_the_same_character()
    {
        var character = new SceneObject(name: "Character").Transform;
        Tap();
        World.Simulate(.5f);
        Talk(new SceneObject(name: "Other character").Transform);
        World.Simulate(1);

        var response = Sound.Play("vo_2", character)!;
        World.Simulate(.1f);

        Assert.True(Talk(character).IsSilencedByOthers);
        Assert.False(response.IsSilencedByOthers);
    }

    static PlayingSound Talk(Transform character)
    {
        var talk = Sound.Play("vo_talk", character)!;
        World.Simulate(.1f);
        return talk;
    }

    [Fact]
    public void Repeated_voice_does_not_interrupt_itself()
    {
        var character = new SceneObject(name: "Character").Transform;
        bool[] suppressed = new bool[4];
        for (int i = 0; i < suppressed.Length; i++)
        {
            Tap();
            World.Simulate(.4f);
            suppressed[i] = Sound.Play("vo_cheer_1", character)!.IsSilencedByOthers;
        }

        Assert.Equal([false, true, true, false], suppressed);
    }

    [Fact]
    public void Voice_that_fades_out_can_start_again()
    {
        var character = new SceneObject(name: "Character").Transform;
        Tap();
        World.Simulate(.1f);
        Assert.False(Sound.Play("vo_cheer_2", character)!.IsSilencedByOthers);

        World.Simulate(.1f);

        Sound.FadeOut("vo_cheer_2", seconds: .3f, character);

        Assert.False(Sound.PlayIfIdle("vo_cheer_2", character)!.IsSilencedByOthers);
    }

    [Fact]
    public void Only_three_voices_of_a_crowd_have_full_volume()
    {
        Tap();
        World.Simulate(.5f);
        Assert.Equal([1, 1, 1, .5f, .5f], Enumerable.Range(0, 5).Select(Cheer));

        World.Simulate(4);
        Assert.Equal([1, .5f], Enumerable.Range(5, 2).Select(Cheer));

        Tap();
        Assert.Equal(1, Cheer(7));

        static float Cheer(int character) => Sound.Play($"vo{character}_1", new SceneObject(name: "Character").Transform)!.LimiterGain;
    }

    [Fact]
    public void Continuous_loop_becomes_quieter_until_the_next_touch()
    {
        var engine = Sound.Play("hum_loop")!;
        World.Simulate(30);
        Assert.InRange(engine.CurrentGain, .3f, .4f);

        Tap();
        World.Simulate(.2f);
        Assert.Equal(1, engine.CurrentGain);
    }

    [Fact]
    public void Only_the_last_touched_character_has_loud_steps()
    {
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 0, -10);
        SceneObject touched = new(name: "Touched");
        SceneObject other = new(name: "Other");
        touched.Add<BoxCollider>();
        touched.Add<Toy>();
        World.Step();

        Pointers.Press(0, new(Screen.Width / 2, Screen.Height / 2));
        World.Step();
        Pointers.Release(0);
        World.Simulate(1);
        Assert.Equal(1, PlayStep(touched));
        Assert.Equal(.4f, PlayStep(other));

        World.Simulate(40);
        Assert.Equal(.14f, PlayStep(touched), .001f);

        static float PlayStep(SceneObject character) => Sound.Play($"step {character.Name}", character.Transform)!.CurrentGain;
    }

    sealed class Toy : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
